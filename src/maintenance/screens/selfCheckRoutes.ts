/** The routes of the self-check pages. */
import {lazyScreen} from '@/common/navigation/lazyScreen';
import {i18nt} from '@/foundation/i18n/i18n';

/**
 * The imports run only when a loader is called, so listing a page here does not load its module.
 * Each `then` picks the named export of the page.
 */
export const selfCheckRoutes = {
  ItalyCheckPage: {
    screen: lazyScreen(() => import('./selfCheck/ItalyCheckPage').then(m => m.ItalyCheckPage)),
    // The title is looked up when this function is called. A plain object would fix the text as
    // soon as this module is loaded. The search page needs no function, because it hides its
    // header.
    options: () => ({title: i18nt('apphomepage_6')}),
  },
  ItalyDeviceListPage: {
    screen: lazyScreen(() => import('./selfCheck/ItalyDeviceListPage').then(m => m.ItalyDeviceListPage)),
    options: () => ({title: i18nt('italy_check_2')}),
  },
  ItalyDeviceSearchPage: {
    screen: lazyScreen(() => import('./selfCheck/ItalyDeviceSearchPage').then(m => m.ItalyDeviceSearchPage)),
    options: {headerShown: false},
  },
  ItalyDeviceTypePickerPage: {
    screen: lazyScreen(() =>
      import('./selfCheck/ItalyDeviceTypePickerPage').then(m => m.ItalyDeviceTypePickerPage),
    ),
    options: () => ({title: i18nt('plant_detail108')}),
  },
  ItalyCheckDetailPage: {
    screen: lazyScreen(() => import('./selfCheck/ItalyCheckDetailPage').then(m => m.ItalyCheckDetailPage)),
    options: () => ({title: i18nt('italy_check_detail')}),
  },
};
