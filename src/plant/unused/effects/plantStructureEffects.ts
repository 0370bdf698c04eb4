/** Effect handlers that load the device types, the devices and the subsystems of a plant. */
import {getPlantDeviceListFast} from '@/domain/devices/services/deviceService';
import {getPlantDeviceTypeFast, getSubsystemStructure} from '@/domain/plants/plantService';
import {getPlantAllSupportedDeviceTypeList, RefreshStateType} from '@/foundation/enums';
import {requestData, updateOpenPlant} from '@/plant/effects/openPlantHelpers';
import type {Action} from '@/store/action';
import {
  REDUCER_REFRESH_PATH_PREFIX,
  REQUEST_PLANT_DEVICE_LIST,
  REQUEST_PLANT_DEVICE_SUMMARY,
  REQUEST_PLANT_DEVICE_SUMMARY_AND_DEVICE_LIST,
  REQUEST_PLANT_SUB_SYSTEM_LIST,
} from '@/store/actionTypes';
import type {PlantDeviceRecord} from '@/store/records/deviceRecord';
import {withLoadingOverlay} from '@/store/effects/withLoadingOverlay';
import {setPageStatus, withPageStatus, type PageStatusPayload} from '@/store/effects/pageStatus';
import {select, type SagaGenerator} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';

type PlantRequest = PageStatusPayload & {plantId: PlantId; systemId?: PlantId};
/**
 * The two loading flags are independent: `isNeedLoading` shows the overlay while the device types
 * load, and `needLoading` while the devices load.
 */
type DeviceListRequest = PlantRequest & {
  deviceStatus?: number;
  isNeedLoading?: boolean;
  needLoading?: boolean;
  callback?: (devices: PlantDeviceRecord[] | undefined) => void;
};

/** Loads the keys of the device types. */
function* requestPlantSummary(request: DeviceListRequest): SagaGenerator<string[] | undefined> {
  const {plantId, systemId, refreshStatusReducerPath: page, isNeedLoading} = request;
  return yield* withPageStatus({event: REQUEST_PLANT_DEVICE_SUMMARY, page}, function* () {
    const plantDeviceSummary = yield* withLoadingOverlay(isNeedLoading, () =>
      requestData(() => getPlantDeviceTypeFast({plantId, systemId})),
    );
    // An empty list is truthy and is stored as well. Without a result, the device types that were
    // stored before remain.
    if (plantDeviceSummary) yield* updateOpenPlant(plantId, {plantDeviceSummary});
    return plantDeviceSummary;
  });
}

function* requestPlantDeviceListFast(
  request: DeviceListRequest,
  deviceType: string,
): SagaGenerator<PlantDeviceRecord[] | undefined> {
  const {plantId, systemId, deviceStatus, refreshStatusReducerPath: page, needLoading, callback} = request;
  return yield* withPageStatus({event: REQUEST_PLANT_DEVICE_LIST, page}, function* () {
    // Empties the list before the request, so devices of the previous type are not shown under the
    // new one. If the request fails, the list stays empty.
    yield* updateOpenPlant(plantId, {plantDeviceList: {}});
    const params = {plantId, systemId, deviceType, deviceStatus};
    const list = yield* withLoadingOverlay(needLoading, () =>
      requestData(() => getPlantDeviceListFast(params)),
    );
    if (list) {
      // The devices arrive in one answer, so the total is the length of the list and the page is
      // always 1. The status set next marks that no further page follows.
      yield* updateOpenPlant(plantId, {plantDeviceList: {list, total: list.length, page: 1}});
      yield* setPageStatus(REDUCER_REFRESH_PATH_PREFIX.PLANT_DEVICE_PAGE, RefreshStateType.NoMoreData);
    }
    // Also runs after a failed request, then with `undefined`. It does not run if the device types
    // fail to load or none of them is supported, because this function is not reached then.
    callback?.(list);
    return list;
  });
}

/** Loads the device types, and the devices of the type that was selected last, or else of the first type. */
export function* requestPlantSummaryAndDeviceList({payload}: Action<DeviceListRequest>) {
  const page = payload.refreshStatusReducerPath;
  yield* withPageStatus({event: REQUEST_PLANT_DEVICE_SUMMARY_AND_DEVICE_LIST, page}, function* () {
    // The requests run one after the other, because the device type for the second comes from the
    // answer to the first.
    const keys = yield* requestPlantSummary(payload);
    // A failed load returns `{status: false}`, whereas a plant without supported device types
    // returns `undefined` below, so `withPageStatus` receives different results for the two cases.
    if (!keys) return {status: false};
    const supported = getPlantAllSupportedDeviceTypeList().map(({key}) => key);
    const supportedKeys = keys.filter(key => supported.includes(key));
    const chosen = yield* select(state => state.plantDetail.selectedDeviceType);
    // The earlier choice counts only if this plant has the type and it is supported. With the
    // supported keys A and C, a choice of C is kept, while a choice of B falls back to A.
    const kind = supportedKeys.find(key => key === chosen) ?? supportedKeys[0];
    if (!kind) return undefined;
    // Only a missing list is replaced by the failure result. An empty list is returned as it is.
    return (yield* requestPlantDeviceListFast(payload, kind)) ?? {status: false};
  });
}

export function* requestPlantSubSystem({payload}: Action<PlantRequest>) {
  const {plantId, refreshStatusReducerPath: page} = payload;
  yield* withPageStatus({event: REQUEST_PLANT_SUB_SYSTEM_LIST, page}, function* () {
    const plantSubSystemList = yield* requestData(() => getSubsystemStructure({plantId}));
    if (plantSubSystemList) yield* updateOpenPlant(plantId, {plantSubSystemList});
    return plantSubSystemList;
  });
}

/**
 * The loaders for the types and for the devices have no action of their own here. They run only as
 * steps of the combined handler.
 */
export const plantStructureEffects = {
  [REQUEST_PLANT_DEVICE_SUMMARY_AND_DEVICE_LIST]: requestPlantSummaryAndDeviceList,
  [REQUEST_PLANT_SUB_SYSTEM_LIST]: requestPlantSubSystem,
};
