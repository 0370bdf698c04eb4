import type {Navigation} from '@/common/navigation/rootStack';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import type {RouteName} from '@/foundation/platform/routes';
import {checkIsCanSelectRole} from '@/rights/organisationRights';
import {useAppSelector} from '@/store/hooks';
import type {PlantId} from '@/store/records/plantListRecord';
import {Dialog} from '@/ui/dialogs/Dialog';

/** For each form that creates an account, the page that searches for an existing one. */
const searchPages = {CreateUserPage: 'SearchUserPage', CreateBusinessPage: 'SearchBusinessPage'} as const;

type Form = keyof typeof searchPages;
type Search = (typeof searchPages)[Form];
type GrantParams = {plantId: PlantId; backTo: RouteName};

const checkIsForm = (page: Form | Search): page is Form => page in searchPages;

/**
 * Returns a function that opens a page for giving another user or organisation access to a plant. The forms for new
 * accounts need the permission to select a role. Without it, a dialog offers the search for existing accounts
 * instead.
 */
export function useOpenGrantPage(navigation: Navigation) {
  const {accountType, codeList} = useAppSelector(state => state.permissionInfo);

  return (page: Form | Search, params: GrantParams) => {
    if (!checkIsForm(page) || checkIsCanSelectRole(accountType, codeList)) {
      return navigateByMerge(navigation, page, params);
    }
    Dialog.showConfirmDialogOrigin({
      title: i18nt('creat_plant143'),
      content: i18nt('no_permission_to_access'),
      positiveClickStr: i18nt('plantsearchpage_2'),
      negativeClickStr: i18nt('all13'),
      positiveClick: () => navigateByMerge(navigation, searchPages[page], params),
      negativeClick: () => undefined,
    });
  };
}
