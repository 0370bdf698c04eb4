/** The routes of the pages that search for a user or an organisation, and select a role for their access to a plant. */
import {fetched} from '@/common/navigation/fetched';
import {oneStepBack} from '@/common/navigation/headerStyles';
import {i18nt} from '@/foundation/i18n/i18n';

export const accessRoutes = {
  SearchUserPage: {
    screen: fetched(() => import('./access/SearchPartyPage').then(m => m.SearchUserPage)),
    options: {headerShown: false},
  },
  SearchBusinessPage: {
    screen: fetched(() => import('./access/SearchPartyPage').then(m => m.SearchBusinessPage)),
    options: {headerShown: false},
  },
  RoleListPage: {
    screen: fetched(() => import('./access/RoleListPage').then(m => m.RoleListPage)),
    options: () => ({...oneStepBack, title: i18nt('plant121')}),
  },
};
