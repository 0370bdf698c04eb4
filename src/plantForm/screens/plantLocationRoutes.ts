import {lazyScreen} from '@/common/navigation/lazyScreen';
import {i18nt} from '@/foundation/i18n/i18n';

/** The pages on which the user selects the location of a plant, and the page with all information about a plant. */
export const plantLocationRoutes = {
  PlantFormMapPage: {
    screen: lazyScreen(() => import('./place/PlantFormMapPage').then(m => m.PlantFormMapPage)),
    // A swipe from the edge of the screen has to move the map instead of closing the page.
    options: {headerShown: false, gestureEnabled: false},
  },
  PlantFormMapSearchPage: {
    screen: lazyScreen(() => import('./place/PlantFormMapSearchPage').then(m => m.PlantFormMapSearchPage)),
    options: {headerShown: false},
  },
  PlantInfoPage: {
    screen: lazyScreen(() => import('./place/PlantInfoPage').then(m => m.PlantInfoPage)),
    oneFor: 'plantId',
    options: () => ({title: i18nt('plantinfopage_1')}),
  },
};
