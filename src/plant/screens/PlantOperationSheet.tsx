/*
 * Turns the record of a plant, the permissions of the account and the state of pending removals
 * into the entries of an action menu. The component only wraps the result for the sheet, while the
 * hook decides which entries exist and what a press on them does. Without a plant record the hook
 * returns early, so the permission checks run only on a loaded plant. The delete or release entry
 * asks for confirmation before its request is dispatched.
 */
import type {Navigation} from '@/common/navigation/rootStack';
import {checkAndRequestPermissionForCamera} from '@/common/phone/permissions';
import {unlessDemoAccount} from '@/common/unlessDemoAccount';
import {usePlantRecord} from '@/domain/plants/usePlantRecord';
import {Constant} from '@/foundation/config/constant';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {isBeingRemoved} from '@/foundation/http/pendingRemovals';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {getPlantDetailData} from '@/plant/plantActions';
import {
  checkPlantIsCanAddDevice,
  checkPlantIsCanDeleteAndRelease,
  checkPlantIsCanEdit,
  checkPlantIsCanViewAbout,
  checkPlantIsFromOuter,
} from '@/rights/plantRights';
import {
  REQUEST_DELETE_PLANT,
  REQUEST_RELEASE_PLANT_4_B,
  REQUEST_RELEASE_PLANT_4_C,
} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {PlantId} from '@/store/records/plantListRecord';
import {ColorPalette} from '@/theme/palette';
import {type Operation, OperationSheet} from '@/ui/widgets/OperationSheet';

type PlantOperationSheetProps = {
  navigation: Navigation;
  plantId: PlantId;
  /**
   * Opens the plant form. The page has to load the data for it, because this sheet is unmounted before they are loaded.
   */
  onEdit: () => void;
  onClose: () => void;
};

/** The menu with the actions that the account may perform on the open plant. */
export function PlantOperationSheet({onClose, ...plant}: PlantOperationSheetProps) {
  const operations = usePlantOperations(plant);
  // The sheet takes a list of groups, and the menu uses one group, so two operations become [[a,
  // b]]. Without operations it gets [] and not [[]], which would be a group with nothing in it.
  return <OperationSheet operationList={operations.length > 0 ? [operations] : []} onCancel={onClose} />;
}

/**
 * Calls its hooks before the early return below, because React needs the same hooks in the same
 * order on each render.
 */
function usePlantOperations({
  navigation,
  plantId,
  onEdit,
}: Omit<PlantOperationSheetProps, 'onClose'>): Operation[] {
  const {plant, may, hasFailed} = usePlantRecord(plantId);
  const dispatch = useAppDispatch();
  const {accountType, codeList} = useAppSelector(state => state.permissionInfo);

  // The scanner opens after the permission request has settled, so the two do not compete for the
  // screen.
  const addLogger = async () => {
    // Open the scanner even if the permission is denied. It then shows how to continue without the camera.
    await checkAndRequestPermissionForCamera();
    navigateByMerge(navigation, 'ScanPage', {
      actionType: Constant.SCAN_CODE_ACTION.ADD_COLLECTOR_2_PLANT,
      plantId,
      backTo: 'PlantDetailPage',
    });
  };

  // The record determines whether the plant can be deleted or only returned to its owner.
  if (!plant) {
    // A failed load leaves one entry that requests the record again. While the record is still
    // loading, the list is empty.
    const retry = () => dispatch(getPlantDetailData(plantId));
    return hasFailed ? [{title: i18nt('index_80_1_1'), onPress: retry}] : [];
  }
  const {entityRel} = plant;

  const deleteOrReleasePlant = () => {
    // A relation id means that the plant was granted to this account, so only that relation is
    // released. Without an id, the plant itself is deleted.
    const relationId = entityRel?.id;
    if (!relationId) dispatch({type: REQUEST_DELETE_PLANT, payload: {plantId}});
    else {
      // Business and personal accounts release a plant through different actions, but with the
      // same payload.
      const type = checkAccountIsBusiness(accountType)
        ? REQUEST_RELEASE_PLANT_4_B
        : REQUEST_RELEASE_PLANT_4_C;
      dispatch({type, payload: {plantId, relationId}});
    }
  };

  const operations: Operation[] = [];
  if (may(checkPlantIsCanAddDevice)) {
    operations.push({title: i18nt('plant_more_1'), onPress: unlessDemoAccount(() => void addLogger())});
  }
  if (may(checkPlantIsCanViewAbout)) {
    operations.push({
      title: i18nt('plantinfopage_1'),
      onPress: () => navigateByMerge(navigation, 'PlantInfoPage', {plantId}),
    });
  }
  if (may(checkPlantIsCanEdit)) {
    operations.push({title: i18nt('plant_more_3'), onPress: unlessDemoAccount(onEdit)});
  }
  // The second condition hides the entry while a removal of this plant is under way, so that the
  // menu cannot start another one.
  if (checkPlantIsCanDeleteAndRelease(accountType, codeList, entityRel) && !isBeingRemoved(plantId)) {
    // Selects the wording only. The request is chosen in deleteOrReleasePlant by the relation id,
    // so keep the two in step when you change either.
    const isGrantedByOther = checkPlantIsFromOuter(entityRel);
    const title = i18nt(isGrantedByOther ? 'plant_more_6' : 'plant_more_4');
    operations.push({
      title,
      isHighlight: true,
      highlightColor: ColorPalette.fF36250,
      onPress: unlessDemoAccount(deleteOrReleasePlant),
      confirmContent: {
        title,
        content: i18nt(isGrantedByOther ? 'sentence80' : 'sentence11'),
        confirmText: i18nt(isGrantedByOther ? 'inputsnpage_4' : 'all14'),
        cancelText: i18nt('all13'),
      },
    });
  }
  return operations;
}
