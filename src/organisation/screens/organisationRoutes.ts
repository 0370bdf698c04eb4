/** The routes of the pages about the user's organisation, and about the access to plants. */
import {lazyScreen} from '@/common/navigation/lazyScreen';
import {i18nt} from '@/foundation/i18n/i18n';

/**
 * Each key is the name by which other pages navigate, such as `BusinessRegisterPage` in
 * `BusinessInfoPage`, so a renamed key has to be changed there too. The pages are named exports,
 * hence the `then` that picks the component out of the loaded module.
 */
export const organisationRoutes = {
  BusinessInfoPage: {
    screen: lazyScreen(() => import('./record/BusinessInfoPage').then(m => m.BusinessInfoPage)),
    // The title is looked up when `options` is called. A plain object would fix the text in the
    // language that is set while this module loads.
    options: () => ({title: i18nt('manage371')}),
  },
  BusinessRegisterPage: {
    screen: lazyScreen(() => import('./record/BusinessRegisterPage').then(m => m.BusinessRegisterPage)),
    // The same text key labels the row in `BusinessInfoPage` that opens this page.
    options: () => ({title: i18nt('user77')}),
  },
  CreateUserPage: {
    screen: lazyScreen(() => import('./create/CreateUserPage').then(m => m.CreateUserPage)),
    options: () => ({title: i18nt('creat_plant104')}),
  },
  CreateBusinessPage: {
    screen: lazyScreen(() => import('./create/CreateBusinessPage').then(m => m.CreateBusinessPage)),
    options: () => ({title: i18nt('creat_plant153')}),
  },
  FunctionalAuthorityPage: {
    screen: lazyScreen(() =>
      import('./authority/FunctionalAuthorityPage').then(m => m.FunctionalAuthorityPage),
    ),
    options: () => ({title: i18nt('plant610')}),
  },
  PlantAuthorizationSettingPage: {
    screen: lazyScreen(() =>
      import('./authority/PlantAuthorizationSettingPage').then(m => m.PlantAuthorizationSettingPage),
    ),
    options: () => ({title: i18nt('AS63')}),
  },
  SearchMemberPage: {
    screen: lazyScreen(() => import('./SearchMemberPage').then(m => m.SearchMemberPage)),
    options: () => ({title: i18nt('manage178')}),
  },
};
