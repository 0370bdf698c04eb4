/*
 * Maps route names to screens and their header options. Each module sits behind a dynamic import
 * in a lazyScreen callback, and `then` picks its named export. The keys are the names used for
 * navigation, such as `AlarmNotificationSettingPage` in the alert list, so renaming a key means
 * changing its callers too.
 */
import {lazyScreen} from '@/common/navigation/lazyScreen';
import type {AlarmDetailParams} from '@/domain/alerts/useOpenAlert';
import {i18nt} from '@/foundation/i18n/i18n';

/** Routes for the details of an alert, the search for alerts, and the notification settings. */
export const alertRoutes = {
  AlarmDetailPage: {
    screen: lazyScreen(() => import('./detail/AlarmDetailPage').then(m => m.AlarmDetailPage)),
    // `||` also replaces an empty name with the general title. The detail page sets the title
    // again when it ends up with a different name.
    options: ({route}: {route: {params: AlarmDetailParams}}) => ({
      title: route.params.alertName || i18nt('alertdetailpage_1'),
    }),
  },
  AlarmSearchPage: {
    screen: lazyScreen(() => import('./AlarmSearchPage').then(m => m.AlarmSearchPage)),
    options: {headerShown: false},
  },
  AlarmNotificationSettingPage: {
    screen: lazyScreen(() =>
      import('./notification/AlarmNotificationSettingPage').then(m => m.AlarmNotificationSettingPage),
    ),
    // The function delays the translation until the options are needed, instead of fixing it when
    // this module loads.
    options: () => ({title: i18nt('plant_alert81')}),
  },
  AlarmFrequencyPage: {
    screen: lazyScreen(() => import('./notification/AlarmFrequencyPage').then(m => m.AlarmFrequencyPage)),
    options: () => ({title: i18nt('alert17')}),
  },
  AlarmRecipentPage: {
    screen: lazyScreen(() => import('./notification/AlarmRecipentPage').then(m => m.AlarmRecipentPage)),
    options: () => ({title: i18nt('manage202')}),
  },
  SelectorRecipentPage: {
    screen: lazyScreen(() => import('../unused/SelectorRecipentPage').then(m => m.SelectorRecipentPage)),
    options: () => ({title: i18nt('alert51')}),
  },
  SearchRecipentPage: {
    screen: lazyScreen(() => import('../unused/SearchRecipentPage').then(m => m.SearchRecipentPage)),
    options: {headerShown: false},
  },
};
