/*
 * Maps route names to screens and their header options. The weather screen is the same object that
 * the plant tabs preload.
 */
import {hiddenHeader, whiteHeader} from '@/common/navigation/headerStyles';
import {lazyScreen} from '@/common/navigation/lazyScreen';
import {i18nt} from '@/foundation/i18n/i18n';
import {weatherScreen} from './weather/weatherScreen';

/** The routes of the plant page and of the screens that it opens. */
export const plantRoutes = {
  PlantDetailPage: {
    screen: lazyScreen(() => import('./PlantDetailPage').then(m => m.PlantDetailPage)),
    oneFor: 'plantId',
    options: hiddenHeader,
  },
  WeatherPage: {screen: weatherScreen, options: {headerShown: false}},
  PlantSharePreviewPage: {
    screen: lazyScreen(() => import('./sharing/PlantSharePreviewPage').then(m => m.PlantSharePreviewPage)),
    // A function, so the title is translated when the options are requested, not when this module
    // loads.
    options: () => ({...whiteHeader, title: i18nt('plant_share_1')}),
  },
};
