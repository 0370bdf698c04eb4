/** What a device reports through, and page by page what reports through it. */
import {dataOf} from '@/common/effects/answer';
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
import {showPageStatus, withPageStatus} from '@/store/effects/pageStatus';
import {all, call, put, select, type SagaGenerator} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';

type Relatives = {siteId: PlantId; deviceId: DeviceId; page?: number; size?: number};
type Outcome = {status: boolean; data?: unknown};

/**
 * Shared by loadChildren and the combined request, so that both report to the same page.
 */
const PAGE = REDUCER_REFRESH_PATH_PREFIX.DEVICE_CONNECTION_INFO_FRAGMENT;

/**
 * Gives a plant's device the field names of a connected device: deviceSn turns into sn and
 * deviceStatus into deviceState. The remaining fields are copied as they are.
 */
const listedAsConnected = ({deviceSn, deviceStatus, ...device}: PlantDeviceRecord): DeviceCommRecord => ({
  ...device,
  sn: deviceSn,
  deviceState: deviceStatus,
});

/**
 * Loads one page, joins it to the stored list and saves the result with the total. The outcome is
 * returned for the combined request; requestDeviceChildList ignores it.
 */
function* loadChildren({siteId, deviceId, page = 1, size}: Relatives): SagaGenerator<Outcome> {
  const children = dataOf(yield* call(getChildDeviceList, {siteId, deviceId, page}));
  if (children) {
    // Must come before the put below, which overwrites the list that is read here.
    const before = yield* select(({deviceModule}) => deviceModule.childDevices?.list);
    const {newList, newPage, newRefreshState} = handleHeadFootRefresh({
      origin: {oldList: before},
      request: {page, size},
      response: {newList: children.data.map(listedAsConnected)},
    });
    // The status comes from the paging helper, which sees both the requested page and the new
    // entries, so it can only be set after the merge.
    yield* showPageStatus(PAGE, newRefreshState);
    const childDevices = {list: newList, total: children.total, page: newPage};
    yield* put({type: UPDATE_DEVICE, payload: {childDevices}});
  }
  // Compares with undefined, so a page without entries still has the status true.
  return {status: children !== undefined, data: children};
}

/**
 * Has no pages to merge: the answer takes the place of the stored parentDevices. Without an
 * answer, the earlier value stays.
 */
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
  // Neither load waits for the other, and each writes its own field of the device state. Both
  // outcomes reach withPageStatus, named childListRet and parentListRet.
  yield* withPageStatus({event: REQUEST_DEVICE_PARENT_CHILD_LIST, page: PAGE}, () =>
    all({childListRet: loadChildren(payload), parentListRet: loadParent(payload)}),
  );
}

export const deviceRelativesEffects = {
  [REQUEST_DEVICE_CHILD_LIST]: requestDeviceChildList,
  [REQUEST_DEVICE_PARENT_LIST]: requestDeviceParentList,
  [REQUEST_DEVICE_PARENT_CHILD_LIST]: requestDeviceParentChildList,
};
