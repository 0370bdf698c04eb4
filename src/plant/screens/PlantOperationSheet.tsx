/** The sheet of what the account may do with the open plant. */
import {useEffect, useState} from 'react';
import type {Navigation} from '@/common/navigation/rootStack';
import {checkAndRequestPermissionForCamera} from '@/common/phone/permissions';
import {unlessDemonstration} from '@/common/unlessDemonstration';
import {Constant} from '@/foundation/config/constant';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {
  checkPlantIsCanAddDevice,
  checkPlantIsCanDeleteAndRelease,
  checkPlantIsCanEdit,
  checkPlantIsCanViewAbout,
  checkPlantIsFromOuter,
} from '@/rights/plantRights';
import {
  EVENT_UPDATE_PLANT_LIST,
  REQUEST_DELETE_PLANT,
  REQUEST_PLANT_BASE_INFO,
  REQUEST_RELEASE_PLANT_4_B,
  REQUEST_RELEASE_PLANT_4_C,
} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {PlantId} from '@/store/plantListRecord';
import type {PlantBasicInfo} from '@/store/plantRecord';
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
  const record = usePlantRecord(plant.plantId);
  const operations = usePlantOperations(plant, record);
  return <OperationSheet operationList={operations.length > 0 ? [operations] : []} onCancel={onClose} />;
}

/** The record that the page has loaded. Where it is late or has failed, the sheet asks for it by itself. */
function usePlantRecord(plantId: PlantId): PlantBasicInfo | undefined {
  const dispatch = useAppDispatch();
  const loaded = useAppSelector(state => state.plantDetail.plantInfo);
  const [asked, setAsked] = useState<PlantBasicInfo>();
  const isMissing = loaded.id === undefined;

  useEffect(() => {
    if (!isMissing) return;
    const goNextCallback = (ok: boolean, record?: PlantBasicInfo) => setAsked(ok ? record : undefined);
    dispatch({type: REQUEST_PLANT_BASE_INFO, payload: {plantId, goNextCallback}});
  }, [dispatch, isMissing, plantId]);

  return isMissing ? asked : loaded;
}

function usePlantOperations(
  {navigation, plantId, onEdit}: Omit<PlantOperationSheetProps, 'onClose'>,
  record: PlantBasicInfo | undefined,
): Operation[] {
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
  if (!record) return [];
  const {roleCode, entityRel} = record;

  const leaveForGood = () => {
    const goNextCallback = (ok: boolean) => {
      if (!ok) return;
      appEventEmitter.emit(EVENT_UPDATE_PLANT_LIST);
      if (navigation.isFocused()) navigateByMerge(navigation, 'Monitor');
    };
    const relationId = entityRel?.id;
    if (!relationId) dispatch({type: REQUEST_DELETE_PLANT, payload: {plantId, goNextCallback}});
    else {
      const type = checkAccountIsBusiness(accountType)
        ? REQUEST_RELEASE_PLANT_4_B
        : REQUEST_RELEASE_PLANT_4_C;
      dispatch({type, payload: {plantId, relationId, goNextCallback}});
    }
  };

  const operations: Operation[] = [];
  if (checkPlantIsCanAddDevice(accountType, codeList, roleCode, entityRel)) {
    operations.push({title: i18nt('plant_more_1'), onPress: unlessDemonstration(() => void addLogger())});
  }
  if (checkPlantIsCanViewAbout(accountType, codeList, roleCode, entityRel)) {
    operations.push({
      title: i18nt('plantinfopage_1'),
      onPress: () => navigateByMerge(navigation, 'PlantInfoPage', {plantId}),
    });
  }
  if (checkPlantIsCanEdit(accountType, codeList, roleCode, entityRel)) {
    operations.push({title: i18nt('plant_more_3'), onPress: unlessDemonstration(onEdit)});
  }
  if (checkPlantIsCanDeleteAndRelease(accountType, codeList, entityRel)) {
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
