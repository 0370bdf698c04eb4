/** The sheet of what the account may do with the open plant. */
import type {Navigation} from '@/common/navigation/rootStack';
import {checkAndRequestPermissionForCamera} from '@/common/phone/permissions';
import {unlessDemonstration} from '@/common/unlessDemonstration';
import {usePlantRecord} from '@/domain/plants/usePlantRecord';
import {Constant} from '@/foundation/config/constant';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {isGivenUp} from '@/foundation/http/givenUp';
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
import {OperationSheet, type Operation} from '@/ui/widgets/OperationSheet';

type PlantOperationSheetProps = {
  navigation: Navigation;
  plantId: PlantId;
  /** Left to the page: the sheet has gone before the record to edit is there. */
  onEdit: () => void;
  onClose: () => void;
};

export function PlantOperationSheet({onClose, ...plant}: PlantOperationSheetProps) {
  const operations = usePlantOperations(plant);
  return <OperationSheet operationList={operations.length > 0 ? [operations] : []} onCancel={onClose} />;
}

function usePlantOperations({
  navigation,
  plantId,
  onEdit,
}: Omit<PlantOperationSheetProps, 'onClose'>): Operation[] {
  const {plant, may, hasFailed} = usePlantRecord(plantId);
  const dispatch = useAppDispatch();
  const {accountType, codeList} = useAppSelector(state => state.permissionInfo);

  const addLogger = async () => {
    // The scanner itself knows what to do without the camera.
    await checkAndRequestPermissionForCamera();
    navigateByMerge(navigation, 'ScanPage', {
      actionType: Constant.SCAN_CODE_ACTION.ADD_COLLECTOR_2_PLANT,
      plantId,
      backTo: 'PlantDetailPage',
    });
  };

  // Whose plant it is decides between deleting it and giving it back.
  if (!plant) {
    const loadAgain = () => dispatch(getPlantDetailData(plantId));
    return hasFailed ? [{title: i18nt('index_80_1_1'), onPress: loadAgain}] : [];
  }
  const {entityRel} = plant;

  const leaveForGood = () => {
    const relationId = entityRel?.id;
    if (!relationId) dispatch({type: REQUEST_DELETE_PLANT, payload: {plantId}});
    else {
      const type = checkAccountIsBusiness(accountType)
        ? REQUEST_RELEASE_PLANT_4_B
        : REQUEST_RELEASE_PLANT_4_C;
      dispatch({type, payload: {plantId, relationId}});
    }
  };

  const operations: Operation[] = [];
  if (may(checkPlantIsCanAddDevice)) {
    operations.push({title: i18nt('plant_more_1'), onPress: unlessDemonstration(() => void addLogger())});
  }
  if (may(checkPlantIsCanViewAbout)) {
    operations.push({
      title: i18nt('plantinfopage_1'),
      onPress: () => navigateByMerge(navigation, 'PlantInfoPage', {plantId}),
    });
  }
  if (may(checkPlantIsCanEdit)) {
    operations.push({title: i18nt('plant_more_3'), onPress: unlessDemonstration(onEdit)});
  }
  if (checkPlantIsCanDeleteAndRelease(accountType, codeList, entityRel) && !isGivenUp(plantId)) {
    const isForeign = checkPlantIsFromOuter(entityRel);
    const title = i18nt(isForeign ? 'plant_more_6' : 'plant_more_4');
    operations.push({
      title,
      isHighlight: true,
      highlightColor: ColorPalette.fF36250,
      onPress: unlessDemonstration(leaveForGood),
      confirmContent: {
        title,
        content: i18nt(isForeign ? 'sentence80' : 'sentence11'),
        confirmText: i18nt(isForeign ? 'inputsnpage_4' : 'all14'),
        cancelText: i18nt('all13'),
      },
    });
  }
  return operations;
}
