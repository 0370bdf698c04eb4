/** Effect handlers that search plants, regions and devices, and pass the results to the callback of the screen. */
import {getAreaListByParentId} from '@/common/services/regionService';
import {loadRemoteControlSupport} from '@/domain/devices/remoteControlSupport';
import {getMonitorDeviceList} from '@/domain/devices/services/deviceService';
import {type PlantListQuery, type PlantSearchItem, requestPlantList} from '@/domain/plants/plantService';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {getPlantEnergyFilterList} from '@/foundation/enums';
import type {Page} from '@/foundation/http/expectations';
import type {AreaInfo} from '@/foundation/location/areaInfo';
import type {Action} from '@/store/action';
import {
  REQUEST_MONITOR_DEV_LIST,
  REQUEST_PLANT_LIST_4_SEARCH,
  REQUEST_REGION_LIST,
  UPDATE_REGION_LIST,
} from '@/store/actionTypes';
import type {DeviceRecord} from '@/store/records/deviceRecord';
import {inParallel} from '@/store/effects/bindings';
import {call, put} from '@/store/effects/saga';

type PlantSearchRequest = {
  name: string;
  page: number;
  goNextCallback: (ok: boolean, data?: Page<PlantSearchItem>, isFirstPage?: boolean) => void;
};

/**
 * Passes one page of matching plants to the callback without saving anything in the store.
 */
export function* getPlantList4Search({payload: {name, page, goNextCallback}}: Action<PlantSearchRequest>) {
  // The order is the same for each request, so that consecutive pages of a search fit together.
  const query: PlantListQuery = {
    page,
    size: ApiConfig.DEFAULT_LIST_PAGE_SIZE,
    'order.direction': 'ASC',
    'order.property': 'name',
  };
  const {status, data} = yield* call(requestPlantList, query, {
    station: {name, powerTypeList: getPlantEnergyFilterList()},
  });
  // The callback runs after a failure too, then without data, so the screen can end its loading
  // state. For page 2, the arguments are `true`, the data and `false`.
  goNextCallback(status === true, status ? data : undefined, page === 1);
}

type RegionRequest = {
  parentRegionId: number | string;
  callback?: (ok: boolean, regions: AreaInfo[]) => void;
};

/** Loads the subregions of a region, or the countries if `parentRegionId` is 0. */
export function* getRegionList({payload: {parentRegionId, callback}}: Action<RegionRequest>) {
  const {status, data} = yield* call(getAreaListByParentId, {parenId: parentRegionId});
  // The store is updated before the callback runs, so a callback that reads it finds the new
  // regions. After a failure the store is left as it was and the callback gets an empty list,
  // which only `ok` tells apart from a region without subregions.
  if (status) yield* put({type: UPDATE_REGION_LIST, payload: data});
  callback?.(status === true, status ? data : []);
}

/**
 * `page` is handed back to the callback unchanged, also after a failure, so that the list can
 * match a result to its request.
 */
type DeviceRequest = {
  deviceType?: string;
  deviceStatus?: string | number;
  keyWord?: string;
  page?: number;
  size?: number;
  callback: (ok: boolean, data?: Page<DeviceRecord>, page?: number) => void;
};

export function* getDeviceListInMonitor({payload}: Action<DeviceRequest>) {
  const {deviceType, keyWord, page, size, callback} = payload;
  // A missing or empty device type is reported as a failure without sending a request.
  if (!deviceType) return callback(false, undefined, page);

  const result = yield* call(getMonitorDeviceList, {deviceType, keyWord, page, size});
  if (!result.status) return callback(false, undefined, page);

  // The callback has to wait for a second step, which replaces the devices of the page. The spread
  // keeps the other fields of the page, and `data` must follow it to take effect.
  callback(
    true,
    {...result.data, data: yield* call(loadRemoteControlSupport<DeviceRecord>, result.data.data)},
    page,
  );
}

/**
 * The region handler is not wrapped, so a newer region request cancels a pending one, whose
 * callback is then not called.
 */
export const plantSearchEffects = {
  // Several lists may load at the same time, so their requests must not cancel each other. Each list ignores stale
  // results.
  [REQUEST_PLANT_LIST_4_SEARCH]: inParallel(getPlantList4Search),
  [REQUEST_MONITOR_DEV_LIST]: inParallel(getDeviceListInMonitor),
  [REQUEST_REGION_LIST]: getRegionList,
};
