/** Effect handlers that load and search the devices of a plant, and load its device types and structure. */
import {loadRemoteControlSupport} from '@/domain/devices/remoteControlSupport';
import {
  getPlantDeviceList,
  getPlantDeviceListFast,
  getPlantDeviceStructure as requestStructure,
  getPlantDeviceTypeList as requestTypeList,
  getPlantInverterList,
  getPlantMeterList,
} from '@/domain/devices/services/deviceService';
import {DeviceType} from '@/foundation/enums';
import type {RequestResult} from '@/foundation/http/client';
import type {Page} from '@/foundation/http/expectations';
import {
  REQUEST_PLANT_DEVICE_LIST,
  REQUEST_PLANT_DEVICE_STRUCTURE,
  REQUEST_PLANT_DEVICE_TYPE_LIST,
  REQUEST_SEARCH_PLANT_DEVICE_LIST,
} from '@/store/actionTypes';
import type {PlantDeviceRecord} from '@/store/records/deviceRecord';
import {inParallel} from '@/store/effects/bindings';
import {withLoadingOverlay} from '@/store/effects/withLoadingOverlay';
import {call} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';

type PlantParams = {plantId: PlantId; systemId?: PlantId};

type DeviceRequestPayload<Request, Data> = Omit<Request, 'plantId'> & {
  plantId?: PlantId | null;
  /** The number of the requested page. It is also passed to the callback. */
  page?: number;
  isShowLoading?: boolean;
  goNextCallback?: (ok: boolean, data?: Data, page?: number) => void;
};

/** Creates a handler that passes the data of a request to the callback. Without a plant, it calls back with `false`. */
const createDeviceRequestHandler = <Request extends PlantParams, Data>(
  sendRequest: (request: Request) => Promise<RequestResult<Data>>,
  emptyData: unknown = {},
) =>
  function* ({payload}: {type: string; payload: DeviceRequestPayload<Request, Data>}) {
    const {plantId, page = 1, isShowLoading = false, goNextCallback} = payload;
    if (!plantId) return goNextCallback?.(false, emptyData as Data, page);
    const {status = false, data} = yield* withLoadingOverlay(isShowLoading, () =>
      call(() => sendRequest({...payload, plantId, page} as never)),
    );
    goNextCallback?.(status, data as Data, page);
  };

type ListRequest = PlantParams & {deviceType?: string; deviceStatus?: number | string};

async function requestDevicesWithRemoteControl({plantId, systemId, deviceType, deviceStatus}: ListRequest) {
  const list = await getPlantDeviceListFast({
    plantId,
    systemId,
    deviceType,
    // As text, because the query string omits the number 0, which stands for devices that have never sent data.
    deviceStatus: deviceStatus === undefined ? undefined : String(deviceStatus),
  });
  return list.status ? {...list, data: await loadRemoteControlSupport(list.data)} : list;
}

type SearchRequest = PlantParams & {
  deviceType?: string;
  deviceStatus?: number;
  keyWord?: string;
  page?: number;
};

const searchRequests: Partial<
  Record<string, (request: SearchRequest) => Promise<RequestResult<Page<PlantDeviceRecord>>>>
> = {
  [DeviceType.INVERTER.key]: getPlantInverterList,
  [DeviceType.METER.key]: getPlantMeterList,
};

export const requestPlantDeviceList = createDeviceRequestHandler(requestDevicesWithRemoteControl);
export const requestPlantDeviceList4Search = createDeviceRequestHandler((params: SearchRequest) =>
  (searchRequests[params.deviceType ?? ''] ?? getPlantDeviceList)(params),
);
export const requestPlantDeviceStructure = createDeviceRequestHandler(({plantId}: PlantParams) =>
  requestStructure({plantId}),
);
export const requestPlantDeviceTypeList = createDeviceRequestHandler(
  ({plantId, systemId}: PlantParams) => requestTypeList({plantId, systemId}),
  [],
);

/** The handlers run in parallel, because several screens on the stack can load devices at the same time. */
export const plantDeviceEffects = {
  [REQUEST_PLANT_DEVICE_LIST]: inParallel(requestPlantDeviceList),
  [REQUEST_SEARCH_PLANT_DEVICE_LIST]: inParallel(requestPlantDeviceList4Search),
  [REQUEST_PLANT_DEVICE_STRUCTURE]: inParallel(requestPlantDeviceStructure),
  [REQUEST_PLANT_DEVICE_TYPE_LIST]: inParallel(requestPlantDeviceTypeList),
};
