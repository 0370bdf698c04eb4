import type {PhonePrefixPost, PostBack} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import type {BoundAccountInfo} from '@/domain/parties/boundAccount';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge, openOrReturnTo} from '@/foundation/platform/navigation';
import type {RouteName} from '@/foundation/platform/routes';
import type {PlantId} from '@/store/records/plantListRecord';
import type {Role} from '@/store/slices/role';
import {Dialog} from '@/ui/dialogs/Dialog';
import type {NewAccountOptions} from './newAccountOptions';

type RolePost = {pageName: 'RoleListPage'; role: Role};

export type NewAccountPageProps = ScreenProps<{
  plantId: PlantId;
  /** The page that receives the new account. */
  backTo: RouteName;
  post?: PhonePrefixPost | RolePost | PostBack;
}>;

/**
 * Receives the result of creating an account. After a failure, `report.info.entityRelId` is set if the account exists,
 * but has no access to the plant.
 */
export type NewAccountCallback = (isGranted: boolean, report: BoundAccountInfo) => void;

/** Handles the navigation of the pages that create an account with access to a plant. */
export function useAccountCreationNavigation(
  {navigation, route}: NewAccountPageProps,
  kind: NewAccountOptions,
) {
  const {plantId, backTo} = route.params;
  const openSearch = () => navigateByMerge(navigation, kind.searchPage, {plantId, backTo});

  /** Offers to search for an account that already exists, because creating it again would fail. */
  const offerSearch = () =>
    Dialog.showConfirmDialogOrigin({
      content: i18nt('account_without_plant'),
      positiveClickStr: i18nt('plantsearchpage_2'),
      negativeClickStr: i18nt('all13'),
      positiveClick: openSearch,
      negativeClick: () => undefined,
    });
  const handleResult: NewAccountCallback = (isGranted, report) => {
    if (isGranted) openOrReturnTo(navigation, backTo, {payload: report});
    else if (report.info.entityRelId) offerSearch();
  };
  return {openSearch, handleResult};
}
