import {lazyScreen} from '@/common/navigation/lazyScreen';

/** The weather page. The plant page preloads its code. */
export const weatherScreen = lazyScreen(() => import('./WeatherPage').then(m => m.WeatherPage));
