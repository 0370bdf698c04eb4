/*
 * Defines the route of the plant form, which is loaded through a dynamic import. Its title depends
 * on the mode: 'EDIT_PLANT' has its own, and any other mode gets 'plantformpage_2'.
 */
import {lazyScreen} from '@/common/navigation/lazyScreen';
import {i18nt} from '@/foundation/i18n/i18n';
import type {PlantFormParams} from './PlantFormPage';

export const plantFormRoutes = {
  PlantFormPage: {
    screen: lazyScreen(() => import('./PlantFormPage').then(m => m.PlantFormPage)),
    oneFor: 'plantId',
    options: ({route}: {route: {params: PlantFormParams}}) => ({
      title: i18nt(route.params.plantFormMode === 'EDIT_PLANT' ? 'plantformpage_3' : 'plantformpage_2'),
    }),
  },
};
