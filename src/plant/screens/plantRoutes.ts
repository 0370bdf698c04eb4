/** The page of a plant, and what it opens. */
import {fetched} from '@/common/navigation/fetched';
import {isiOS} from '@/theme/screen';

export const plantRoutes = {
  PlantDetailPage: {
    screen: fetched(() => import('./PlantDetailPage').then(m => m.PlantDetailPage)),
    options: {headerShown: false, gestureEnabled: isiOS()},
  },
  WeatherPage: {
    screen: fetched(() => import('./weather/WeatherPage').then(m => m.WeatherPage)),
    options: {headerShown: false},
  },
};
