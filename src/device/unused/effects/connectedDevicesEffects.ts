/**
 * Effect handlers that load the parent device and the child devices of a device. The child devices are loaded page by
 * page.
 */
import {getData} from '@/common/effects/results';
import {getChildDeviceList, getParentDevice} from '@/domain/devices/services/deviceService';
import {handleHeadFootRefresh} from '@/foundation/unused/paging';
import type {Action} from '@/store/action';
import {
  REDUCER_REFRESH_PATH_PREFIX,
  REQUEST_DEVICE_CHILD_LIST,
  REQUEST_DEVICE_PARENT_CHILD_LIST,
  REQUEST_DEVICE_PARENT_LIST,
  UPDATE_DEVICE,
} from '@/store/actionTypes';
import type {DeviceCommRecord, DeviceId, PlantDeviceRecord} from '@/store/records/deviceRecord';
import {setPageStatus, withPageStatus} from '@/store/effects/pageStatus';
import {all, call, put, type SagaGenerator, select} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';

type ConnectedDevicesQuery = {siteId: PlantId; deviceId: DeviceId; page?: number; size?: number};
type LoadResult = {status: boolean; data?: unknown};

/**
 * Both the combined request and the paging result in loadChildren report under this key, so they
 * act on the same page status.
 */
const PAGE = REDUCER_REFRESH_PATH_PREFIX.DEVICE_CONNECTION_INFO_FRAGMENT;

/**
 * Renames two fields for the store: {deviceSn: 'A1', deviceStatus: 1} becomes {sn: 'A1',
 * deviceState: 1}. The old names are taken out of the rest, so they do not appear in the result,
 * and other fields pass through unchanged.
 */
const toConnectedDevice = ({deviceSn, deviceStatus, ...device}: PlantDeviceRecord): DeviceCommRecord => ({
  ...device,
  sn: deviceSn,
  deviceState: deviceStatus,
});

/**
 * Returns an outcome as well as updating the store, because the combined request collects it.
 * Without a page number, it loads page 1.
 */
function* loadChildren({siteId, deviceId, page = 1, size}: ConnectedDevicesQuery): SagaGenerator<LoadResult> {
  const children = getData(yield* call(getChildDeviceList, {siteId, deviceId, page}));
  if (children) {
    // The stored list has to be read before UPDATE_DEVICE replaces childDevices, since the new
    // page is merged with it. Reading it after the service has answered takes in changes made
    // during the request.
    const previousList = yield* select(({deviceModule}) => deviceModule.childDevices?.list);
    const {newList, newPage, newRefreshState} = handleHeadFootRefresh({
      origin: {oldList: previousList},
      request: {page, size},
      response: {newList: children.data.map(toConnectedDevice)},
    });
    yield* setPageStatus(PAGE, newRefreshState);
    const childDevices = {list: newList, total: children.total, page: newPage};
    yield* put({type: UPDATE_DEVICE, payload: {childDevices}});
  }
  // An empty page is still a success, because the page object exists. If there is no data, the
  // stored children stay as they were and the status is false.
  return {status: children !== undefined, data: children};
}

/**
 * Works like loadChildren but without paging: an answer replaces parentDevices as a whole, and a
 * missing answer leaves it alone.
 */
function* loadParent({siteId, deviceId}: ConnectedDevicesQuery): SagaGenerator<LoadResult> {
  const parentDevices = getData(yield* call(getParentDevice, {siteId, deviceId}));
  if (parentDevices) {
    yield* put({type: UPDATE_DEVICE, payload: {parentDevices}});
  }
  return {status: parentDevices !== undefined, data: parentDevices};
}

export function* requestDeviceChildList({payload}: Action<ConnectedDevicesQuery>) {
  yield* loadChildren(payload);
}

export function* requestDeviceParentList({payload}: Action<ConnectedDevicesQuery>) {
  yield* loadParent(payload);
}

/** Loads the parent device and one page of the child devices at the same time. */
export function* requestDeviceParentChildList({payload}: Action<ConnectedDevicesQuery>) {
  // The two loads run side by side and write different fields, childDevices and parentDevices, so
  // the order in which they finish does not matter. The outcomes go to withPageStatus under the
  // two names.
  yield* withPageStatus({event: REQUEST_DEVICE_PARENT_CHILD_LIST, page: PAGE}, () =>
    all({childListRet: loadChildren(payload), parentListRet: loadParent(payload)}),
  );
}

export const connectedDevicesEffects = {
  [REQUEST_DEVICE_CHILD_LIST]: requestDeviceChildList,
  [REQUEST_DEVICE_PARENT_LIST]: requestDeviceParentList,
  [REQUEST_DEVICE_PARENT_CHILD_LIST]: requestDeviceParentChildList,
};
