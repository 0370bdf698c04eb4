/** What a page is opened with that makes an account and opens a plant to it, and what follows when that is done. */
import type {PhonePrefixPost, PostBack} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import type {BoundAccountInfo} from '@/domain/parties/boundAccount';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge, returnTo} from '@/foundation/platform/navigation';
import type {RouteName} from '@/foundation/platform/routes';
import type {PlantId} from '@/store/records/plantListRecord';
import type {Role} from '@/store/slices/role';
import {Dialog} from '@/ui/dialogs/Dialog';
import type {CreationKind} from './creationKinds';

type RolePost = {pageName: 'RoleListPage'; role: Role};

export type CreationScreen = ScreenProps<{
  plantId: PlantId;
  /** The page that hears of the new account. */
  backTo: RouteName;
  post?: PhonePrefixPost | RolePost | PostBack;
}>;

/** A report with a relation tells of an account that exists, granted the plant or not. */
export type CreationEnd = (isGranted: boolean, report: BoundAccountInfo) => void;

export function useCreation({navigation, route}: CreationScreen, kind: CreationKind) {
  const {plantId, backTo} = route.params;
  const search = () => navigateByMerge(navigation, kind.searchPage, {plantId, backTo});

  /** The service would refuse to make the same account again. */
  const offerSearch = () =>
    Dialog.showConfirmDialogOrigin({
      content: i18nt('account_without_plant'),
      positiveClickStr: i18nt('plantsearchpage_2'),
      negativeClickStr: i18nt('all13'),
      positiveClick: search,
      negativeClick: () => undefined,
    });
  const end: CreationEnd = (isGranted, report) => {
    if (isGranted) returnTo(navigation, backTo, {payload: report});
    else if (report.info.entityRelId) offerSearch();
  };
  return {search, end};
}
