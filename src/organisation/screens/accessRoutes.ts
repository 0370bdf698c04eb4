/** The routes of the pages that search for a user or an organisation, and select a role for their access to a plant. */
import {headerIgnoringBackTo} from '@/common/navigation/headerStyles';
import {lazyScreen} from '@/common/navigation/lazyScreen';
import {i18nt} from '@/foundation/i18n/i18n';

export const accessRoutes = {
  SearchUserPage: {
    screen: lazyScreen(() => import('./access/UserOrOrganisationSearchPage').then(m => m.SearchUserPage)),
    options: {headerShown: false},
  },
  SearchBusinessPage: {
    screen: lazyScreen(() => import('./access/UserOrOrganisationSearchPage').then(m => m.SearchBusinessPage)),
    options: {headerShown: false},
  },
  RoleListPage: {
    screen: lazyScreen(() => import('./access/RoleListPage').then(m => m.RoleListPage)),
    options: () => ({...headerIgnoringBackTo, title: i18nt('plant121')}),
  },
};
