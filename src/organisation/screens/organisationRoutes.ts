/** Pages about the own organisation. */
import {fetched} from '@/common/navigation/fetched';
import {i18nt} from '@/foundation/i18n/i18n';

export const organisationRoutes = {
  SearchMemberPage: {
    screen: fetched(() => import('./SearchMemberPage').then(m => m.SearchMemberPage)),
    options: () => ({title: i18nt('manage178')}),
  },
};
