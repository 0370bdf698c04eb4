/** Where a plant stands: the map, the search of a place, and the page with all facts of a plant. */
import {fetched} from '@/common/navigation/fetched';
import {i18nt} from '@/foundation/i18n/i18n';

export const placeRoutes = {
  PlantFormMapPage: {
    screen: fetched(() => import('./place/PlantFormMapPage').then(m => m.PlantFormMapPage)),
    // A finger from the edge moves the map.
    options: {headerShown: false, gestureEnabled: false},
  },
  PlantFormMapSearchPage: {
    screen: fetched(() => import('./place/PlantFormMapSearchPage').then(m => m.PlantFormMapSearchPage)),
    options: {headerShown: false},
  },
  PlantInfoPage: {
    screen: fetched(() => import('./place/PlantInfoPage').then(m => m.PlantInfoPage)),
    oneFor: 'plantId',
    options: () => ({title: i18nt('plantinfopage_1')}),
  },
};
