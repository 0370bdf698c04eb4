/** The devices of a plant: all of one kind at once, page by page by serial number, and which kinds there are. */
import {withRemoteControl} from '@/domain/devices/remoteControl';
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
import {every} from '@/store/effects/bindings';
import {withLoading} from '@/store/effects/loading';
import {call} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';

type ForPlant = {plantId: PlantId; systemId?: PlantId};

type Asked<Request, Data> = Omit<Request, 'plantId'> & {
  plantId?: PlantId | null;
  /** Of a list that is loaded in pages; the screen gets it back. */
  page?: number;
  isShowLoading?: boolean;
  goNextCallback?: (ok: boolean, data?: Data, page?: number) => void;
};

/** Asks the service for the screen. Without a plant there is nothing to ask. */
const request = <Request extends ForPlant, Data>(
  ask: (request: Request) => Promise<RequestResult<Data>>,
  nothing: unknown = {},
) =>
  function* ({payload}: {type: string; payload: Asked<Request, Data>}) {
    const {plantId, page = 1, isShowLoading = false, goNextCallback} = payload;
    if (!plantId) return goNextCallback?.(false, nothing as Data, page);
    const {status = false, data} = yield* withLoading(isShowLoading, () =>
      call(() => ask({...payload, plantId, page} as never)),
    );
    goNextCallback?.(status, data as Data, page);
  };

type ListRequest = ForPlant & {deviceType?: string; deviceStatus?: number | string};

async function listWithControl({plantId, systemId, deviceType, deviceStatus}: ListRequest) {
  const list = await getPlantDeviceListFast({
    plantId,
    systemId,
    deviceType,
    // As text, because a query leaves out the number 0, which stands for devices that have never reported.
    deviceStatus: deviceStatus === undefined ? undefined : String(deviceStatus),
  });
  return list.status ? {...list, data: await withRemoteControl(list.data)} : list;
}

type SearchRequest = ForPlant & {deviceType?: string; deviceStatus?: number; keyWord?: string; page?: number};

const searchOf: Partial<
  Record<string, (request: SearchRequest) => Promise<RequestResult<Page<PlantDeviceRecord>>>>
> = {
  [DeviceType.INVERTER.key]: getPlantInverterList,
  [DeviceType.METER.key]: getPlantMeterList,
};

export const requestPlantDeviceList = request(listWithControl);
export const requestPlantDeviceList4Search = request((question: SearchRequest) =>
  (searchOf[question.deviceType ?? ''] ?? getPlantDeviceList)(question),
);
export const requestPlantDeviceStructure = request(({plantId}: ForPlant) => requestStructure({plantId}));
export const requestPlantDeviceTypeList = request(
  ({plantId, systemId}: ForPlant) => requestTypeList({plantId, systemId}),
  [],
);

/** Several screens ask, one above the other, and each of them waits for its answer. */
export const plantDeviceEffects = {
  [REQUEST_PLANT_DEVICE_LIST]: every(requestPlantDeviceList),
  [REQUEST_SEARCH_PLANT_DEVICE_LIST]: every(requestPlantDeviceList4Search),
  [REQUEST_PLANT_DEVICE_STRUCTURE]: every(requestPlantDeviceStructure),
  [REQUEST_PLANT_DEVICE_TYPE_LIST]: every(requestPlantDeviceTypeList),
};
