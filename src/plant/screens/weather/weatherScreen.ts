/** The weather page, fetched ahead by the page that leads there. */
import {fetched} from '@/common/navigation/fetched';

export const weatherScreen = fetched(() => import('./WeatherPage').then(m => m.WeatherPage));
