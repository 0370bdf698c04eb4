/** Effect handlers for the organisation's device library, and for the list of devices from all plants. */
import type {ResultCallback} from '@/common/effects/results';
import {createLibraryChangeHandler, type LibraryChangeResult} from '@/device/effects/addToLibraryEffects';
import {
  checkViewBelongPlantRight,
  type DeviceInLibrary,
  getDeviceBelongPlant,
  getDeviceList,
  getMonitorDeviceList,
  removeDeviceInLibrary,
} from '@/domain/devices/services/deviceService';
import type {Page} from '@/foundation/http/expectations';
import type {Action} from '@/store/action';
import {
  REQUEST_CHECK_DEVICE_BELONG_SYSTEM_RIGHT,
  REQUEST_DEVICE_LIBRARY_LIST,
  REQUEST_MONITOR_DEVICE_LIST,
  REQUEST_REMOVE_DEVICE_IN_LIBRARY,
} from '@/store/actionTypes';
import type {DeviceRecord} from '@/store/records/deviceRecord';
import {inParallel, oneAtATime} from '@/store/effects/bindings';
import {withLoadingOverlay} from '@/store/effects/withLoadingOverlay';
import {call} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';

/**
 * Callers cannot choose the size; they only pass the page number.
 */
const PAGE_SIZE = 50;

type LibraryListRequest = {
  deviceType?: string;
  deviceSn?: string;
  deviceState?: number | string;
  associatedState?: number | string;
  timezone?: string;
  page?: number;
  callback: (answer: LibraryChangeResult & {response?: unknown; page?: number}) => void;
};

/**
 * Answers through the callback and leaves the store alone, so the caller has to keep the pages it
 * has received.
 */
export function* requestDeviceLibraryList({payload}: Action<LibraryListRequest>) {
  // The service knows associatedState as associatedStatus. The page and the callback are taken out
  // so that only real filters remain in the second argument.
  const {page = 1, associatedState: associatedStatus, callback, ...filter} = payload;
  const {status, data: response} = yield* call(
    getDeviceList,
    {page, size: PAGE_SIZE},
    {...filter, associatedStatus},
  );
  // The page number is returned with the response, so the caller can tell a first page from a
  // later one. A failure carries neither.
  callback(status ? {isSuc: true, response, page} : {isSuc: false});
}

export const requestRemoveDeviceInLibrary = createLibraryChangeHandler(removeDeviceInLibrary);

/** The service's error code for a plant to which the organisation has no access. */
const NOT_AUTHORISED = 'STATION_NEED_AUTH';

type DevicePlantRequest = {
  device: DeviceInLibrary;
  /**
   * Receives the ID of the plant that contains the device, or null if there is none. If the organisation has no access
   * to the plant, the callback receives the name of the plant instead.
   */
  callback: (
    answer: LibraryChangeResult & {plantId?: PlantId | null; plantName?: string; isCreatedByOrg?: boolean},
  ) => void;
};

/**
 * Finds the plant of a device first and then asks whether it may be viewed. The callback runs for
 * three outcomes: no plant, a plant that may be viewed, and a plant without access. Other failures
 * end without a callback, so a caller must not depend on one.
 */
export function* requestCheckDeviceBelongSystemRight({
  payload: {device, callback},
}: Action<DevicePlantRequest>) {
  const {deviceId, deviceSn} = device;
  yield* withLoadingOverlay(true, function* () {
    const {status, data: plants} = yield* call(getDeviceBelongPlant, device);
    if (!status) return;
    // Only the first plant in the answer counts. An empty list means that the device is in no
    // plant, which is a success with a null ID.
    const [plant] = plants;
    if (!plant) return callback({isSuc: true, plantId: null});
    const {siteId, siteName, createOrgId} = plant;
    // The function passed last picks out the one refusal that is an expected answer here: status
    // 412 together with this code. Another code with 412 does not match.
    const right = yield* call(() =>
      checkViewBelongPlantRight(
        {siteId, siteName, createOrgId, deviceId, deviceSn},
        (httpStatus, code) => httpStatus === 412 && code === NOT_AUTHORISED,
      ),
    );
    if (right.status) callback({isSuc: true, plantId: siteId});
    else if (right.data?.code === NOT_AUTHORISED) {
      // Number turns a missing creator into 0 or NaN, and neither is above 0. So '17' gives true,
      // while null, undefined and 0 give false.
      callback({isSuc: false, plantName: siteName, isCreatedByOrg: Number(createOrgId) > 0});
    }
  });
}

type DeviceListRequest = Parameters<typeof getMonitorDeviceList>[0] & {
  isShowLoading?: boolean;
  goNextCallback: ResultCallback<Page<DeviceRecord>>;
};

export function* requestMonitorDeviceList({payload}: Action<DeviceListRequest>) {
  const {isShowLoading, goNextCallback, ...query} = payload;
  // A result without a status counts as a failure, so the callback gets a real boolean.
  const {status = false, data} = yield* withLoadingOverlay(isShowLoading, () =>
    call(getMonitorDeviceList, query),
  );
  // Runs after failures too, so a caller can end its own loading state here.
  goNextCallback(status, data);
}

/**
 * Removals are keyed by serial number, so oneAtATime can tell those of different devices apart.
 */
export const deviceLibraryListEffects = {
  [REQUEST_DEVICE_LIBRARY_LIST]: requestDeviceLibraryList,
  [REQUEST_REMOVE_DEVICE_IN_LIBRARY]: oneAtATime(requestRemoveDeviceInLibrary, ({deviceSn}) => deviceSn),
  [REQUEST_CHECK_DEVICE_BELONG_SYSTEM_RIGHT]: requestCheckDeviceBelongSystemRight,
  [REQUEST_MONITOR_DEVICE_LIST]: inParallel(requestMonitorDeviceList),
};
