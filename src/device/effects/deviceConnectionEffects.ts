/** Finds out what a device is connected to: the one that it reports through, or else all that report through it. */
import {dataOf, type GoNext} from '@/common/effects/answer';
import {
  getChildDeviceList,
  getDeviceCommInfo,
  getParentDevice,
} from '@/domain/devices/services/deviceService';
import {handleHeadFootRefresh} from '@/foundation/lists/paging';
import type {Action} from '@/store/action';
import {
  REDUCER_REFRESH_PATH_PREFIX,
  REQUEST_DEVICE_CHILD_LIST,
  REQUEST_DEVICE_COMM_INFO,
  REQUEST_DEVICE_PARENT_CHILD_LIST,
  REQUEST_DEVICE_PARENT_LIST,
  UPDATE_DEVICE,
} from '@/store/actionTypes';
import type {DeviceCommRecord, DeviceId, PlantDeviceRecord} from '@/store/deviceRecord';
import {showPageStatus, withPageStatus} from '@/store/effects/pageStatus';
import {all, call, put, select, type SagaGenerator} from '@/store/effects/saga';
import {openAccount, whileOpen} from '@/store/effects/whileOpen';
import type {PlantId} from '@/store/plantListRecord';

const alone = (device: DeviceCommRecord): DeviceCommRecord => ({...device, childList: []});

/** Three levels, each device followed by what hangs on it. */
const LEVELS = 3;

const branchesOf = ({childList}: DeviceCommRecord, levels = LEVELS): DeviceCommRecord[] =>
  levels === 0 ? [] : (childList ?? []).flatMap(child => [alone(child), ...branchesOf(child, levels - 1)]);

/** A device has either a parent or devices below it, or neither. */
type Connections = {parentDevices: DeviceCommRecord | null; childDevices: DeviceCommRecord[]};

type ConnectionRequest = {deviceId: DeviceId; goNextCallback?: GoNext<Connections>};

export function* requestDeviceCommInfo({payload: {deviceId, goNextCallback}}: Action<ConnectionRequest>) {
  const nodes = dataOf(yield* whileOpen(openAccount, () => getDeviceCommInfo({deviceId})));
  const top = nodes?.[0];
  const isParent = top && String(top.deviceId) !== String(deviceId);
  const parentDevices = isParent ? alone(top) : null;
  const childDevices = top && !isParent ? branchesOf(top) : [];
  yield* put({type: UPDATE_DEVICE, payload: {parentDevices, childDevices: {list: childDevices}}});
  goNextCallback?.(nodes !== undefined, {parentDevices, childDevices});
}

type Relatives = {siteId: PlantId; deviceId: DeviceId; page?: number; size?: number};
type Outcome = {status: boolean; data?: unknown};

const PAGE = REDUCER_REFRESH_PATH_PREFIX.DEVICE_CONNECTION_INFO_FRAGMENT;

const listedAsConnected = ({deviceSn, deviceStatus, ...device}: PlantDeviceRecord): DeviceCommRecord => ({
  ...device,
  sn: deviceSn,
  deviceState: deviceStatus,
});

function* loadChildren({siteId, deviceId, page = 1, size}: Relatives): SagaGenerator<Outcome> {
  const children = dataOf(yield* call(getChildDeviceList, {siteId, deviceId, page}));
  if (children) {
    const before = yield* select(({deviceModule}) => deviceModule.childDevices?.list);
    const {newList, newPage, newRefreshState} = handleHeadFootRefresh({
      origin: {oldList: before},
      request: {page, size},
      response: {newList: children.data.map(listedAsConnected)},
    });
    yield* showPageStatus(PAGE, newRefreshState);
    const childDevices = {list: newList, total: children.total, page: newPage};
    yield* put({type: UPDATE_DEVICE, payload: {childDevices}});
  }
  return {status: children !== undefined, data: children};
}

function* loadParent({siteId, deviceId}: Relatives): SagaGenerator<Outcome> {
  const parentDevices = dataOf(yield* call(getParentDevice, {siteId, deviceId}));
  if (parentDevices) {
    yield* put({type: UPDATE_DEVICE, payload: {parentDevices}});
  }
  return {status: parentDevices !== undefined, data: parentDevices};
}

export function* requestDeviceChildList({payload}: Action<Relatives>) {
  yield* loadChildren(payload);
}

export function* requestDeviceParentList({payload}: Action<Relatives>) {
  yield* loadParent(payload);
}

/** Both at once, page by page. */
export function* requestDeviceParentChildList({payload}: Action<Relatives>) {
  yield* withPageStatus({event: REQUEST_DEVICE_PARENT_CHILD_LIST, page: PAGE}, () =>
    all({childListRet: loadChildren(payload), parentListRet: loadParent(payload)}),
  );
}

export const deviceConnectionEffects = {
  [REQUEST_DEVICE_COMM_INFO]: requestDeviceCommInfo,
  [REQUEST_DEVICE_CHILD_LIST]: requestDeviceChildList,
  [REQUEST_DEVICE_PARENT_LIST]: requestDeviceParentList,
  [REQUEST_DEVICE_PARENT_CHILD_LIST]: requestDeviceParentChildList,
};
