import {fetched} from '@/common/navigation/fetched';

/** The weather page. The plant page preloads its code. */
export const weatherScreen = fetched(() => import('./WeatherPage').then(m => m.WeatherPage));
