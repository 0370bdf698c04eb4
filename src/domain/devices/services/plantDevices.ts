/** Requests for lists of devices, in one plant or in all, and for changes to the devices of a plant. */
import {parseDeviceType} from '@/domain/devices/deviceTypes';
import {buildPageParams, type PageRequest} from '@/domain/parties/services/buildPageParams';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {type ErrorHandlers, get, post, remove} from '@/foundation/http/client';
import {
  expectList,
  expectListWith,
  expectPageWith,
  expectRecord,
  expectTexts,
} from '@/foundation/http/expectations';
import {path} from '@/foundation/http/path';
import type {DeviceId, DeviceRecord, PlantDeviceRecord, RawDeviceType} from '@/store/records/deviceRecord';
import type {PlantId} from '@/store/records/plantListRecord';

type ForPlant<More = unknown> = ErrorHandlers & {plantId: PlantId} & More;
type Search = PageRequest & {systemId?: PlantId; keyWord?: string; deviceStatus?: number};

const {MAINTAIN, STATION} = ApiConfig.NGINX;
const {ASC, DESC} = ApiConfig.SORT_DIRECTION;
const bySerialNumber = {property: ApiConfig.SORT_PROPERTY.DEVICE_SN};

/**
 * Converts a device status for the query string. -1 means all statuses, and becomes an empty text, which the query
 * string omits. The others become texts, because the query string would also omit the number 0.
 */
const formatStatusFilter = (state = -1) => (state < 0 ? '' : String(state));

/** Returns the devices of one type in all plants that the account can see. `deviceType` is the key of the type. */
export const getMonitorDeviceList = ({
  deviceType,
  keyWord = '',
  powerTypeList = ['PV'],
  page,
  size,
  direction = DESC,
  property = bySerialNumber.property,
  ...handlers
}: ErrorHandlers & PageRequest & {deviceType: string; keyWord?: string; powerTypeList?: string[]}) =>
  get(
    MAINTAIN + path`/operating/system/device/${deviceType}/list`,
    {...buildPageParams({page, size, direction, property}), sn: keyWord, powerTypeList},
    {...handlers, expect: expectPageWith<DeviceRecord>('id')},
  );

export const getMonitorDeviceTypeList = () =>
  get(`${STATION}/station/device-types`, null, {expect: expectTexts});

export const getPlantDeviceList = ({
  plantId,
  systemId,
  deviceType,
  deviceStatus,
  keyWord,
  ...page
}: Search & {plantId: PlantId; deviceType?: RawDeviceType}) =>
  get(
    MAINTAIN + path`/operating/station/${plantId}/common`,
    {
      plantId,
      systemId,
      deviceType: parseDeviceType(deviceType).key,
      deviceStatus: formatStatusFilter(deviceStatus),
      sn: keyWord,
      ...buildPageParams({direction: DESC, ...bySerialNumber, ...page}),
    },
    {expect: expectPageWith<PlantDeviceRecord>('deviceId')},
  );

const createListRequest =
  (endpoint: 'inverter' | 'meter') =>
  ({plantId, systemId, deviceStatus, keyWord, ...page}: Search & {plantId: PlantId}) =>
    get(
      MAINTAIN + path`/operating/station/${plantId}/${endpoint}`,
      {
        ...buildPageParams({direction: DESC, ...bySerialNumber, ...page}),
        deviceStatus: formatStatusFilter(deviceStatus),
        systemId,
        sn: keyWord,
      },
      {expect: expectPageWith<PlantDeviceRecord>('deviceId')},
    );

export const getPlantInverterList = createListRequest('inverter');
export const getPlantMeterList = createListRequest('meter');

export const getPlantLoggerList = ({
  plantId,
  systemId,
  deviceState,
  ...page
}: PageRequest & {plantId: PlantId; systemId?: PlantId; deviceState?: number | string}) =>
  get(
    MAINTAIN + path`/operating/station/${plantId}/collector`,
    {...buildPageParams({direction: ASC, ...bySerialNumber, ...page}), deviceState, systemId},
    {expect: expectPageWith<PlantDeviceRecord>('deviceId')},
  );

/** Returns the devices of a plant in a single response, without pages. */
export const getPlantDeviceListFast = ({
  plantId,
  systemId,
  deviceType,
  deviceStatus,
  ...handlers
}: ForPlant<{systemId?: PlantId; deviceType?: string; deviceStatus?: number | string}>) =>
  get(
    MAINTAIN + path`/fast/device/${plantId}/device-list`,
    {deviceType, deviceStatus, systemId},
    {...handlers, expect: expectListWith<PlantDeviceRecord>('deviceId')},
  );

/** Returns the keys of the device types in a plant. */
export const getPlantDeviceTypeList = ({plantId, systemId, ...handlers}: ForPlant<{systemId?: PlantId}>) =>
  get(
    MAINTAIN + path`/fast/device/${plantId}/device-types`,
    {systemId},
    {
      ...handlers,
      expect: expectTexts,
    },
  );

export const getPlantDeviceStructure = ({plantId, ...handlers}: ForPlant) =>
  get(MAINTAIN + path`/operating/system/${plantId}/tree`, null, handlers);

export const getPlantGatewayList = ({plantId, ...handlers}: ForPlant) =>
  get(MAINTAIN + path`/power/system/${plantId}/gateway`, null, {
    ...handlers,
    expect: expectList<PlantDeviceRecord>,
  });

/** Returns whether a data logger is already in this plant or in another one. */
export const checkGatewayIsCanAdd = ({plantId, gatewaySn}: {plantId: PlantId; gatewaySn: string}) =>
  get(MAINTAIN + path`/operating/station/${plantId}/device/gateway/${gatewaySn}`, null, {
    expect: expectRecord<{existed?: boolean; addedByOther?: boolean}>,
  });

export type NewGateway = {autoDiscovery: true; sn: string; replaceId: null; subDeviceIds: DeviceId[]};

export const addGateway2Plant = ({plantId, ...handlers}: ForPlant, body: NewGateway[]) =>
  post(MAINTAIN + path`/power/system/${plantId}/gateway`, body, {
    ...handlers,
    expect: expectList<{sn?: string; id?: DeviceId}>,
  });

export const addChildDevice2Plant = ({
  plantId,
  subDeviceIds = [],
}: {
  plantId: PlantId;
  subDeviceIds?: DeviceId[];
}) => post(MAINTAIN + path`/power/system/${plantId}/device`, subDeviceIds);

export const getDeviceListInGateway = ({
  gatewaySn,
  deviceSn,
  page = 1,
  size = 2000,
}: {
  gatewaySn: string;
  deviceSn?: string;
  page?: number;
  size?: number;
}) => get(MAINTAIN + path`/power/system/gateway/${gatewaySn}/device`, {deviceSn, page, size});

export const removeDevice2Plant = ({plantId, deviceIds, ...handlers}: ForPlant<{deviceIds: DeviceId[]}>) =>
  remove(MAINTAIN + path`/power/system/${plantId}/device`, deviceIds, handlers);

export const modifyPlantDeviceName = ({
  plantId,
  systemId,
  deviceId,
  name,
  ...handlers
}: ForPlant<{systemId: PlantId; deviceId: DeviceId; name: string}>) =>
  post(MAINTAIN + path`/power/system/${plantId}/device/${deviceId}`, {name, systemId}, handlers);
