/** One shape for a device, from whichever list it comes. */
import type {
  DeviceDetail,
  DeviceId,
  DeviceKind,
  DeviceRecord,
  DeviceState,
  PlantDeviceRecord,
} from '@/store/records/deviceRecord';
import type {PlantId} from '@/store/records/plantListRecord';
import {parseDeviceTypeDesc} from './deviceKinds';

export type ListedDevice = Pick<
  DeviceRecord,
  | 'deviceSn'
  | 'productId'
  | 'systemId'
  | 'parDeviceId'
  | 'parDeviceSn'
  | 'communicationMode'
  | 'isRemoteControlEnable'
  | 'generationPower'
  | 'roleCode'
  | 'entityRel'
  | 'stationName'
> & {
  deviceId: DeviceId;
  /** Empty until the user gives it one. */
  name: string;
  kind: DeviceKind;
  state: DeviceState;
  plantId?: PlantId;
  /** kWh of today. */
  generationEnergy?: number | string | null;
  isConfigured: boolean;
};

/** Rows of one plant do not know what the account may do there: whoever lists them does. */
export function listedDeviceOf(row: DeviceRecord | PlantDeviceRecord): ListedDevice {
  const isOfPlant = 'deviceId' in row;
  return {
    ...row,
    deviceId: isOfPlant ? row.deviceId : row.id,
    name: (isOfPlant ? row.deviceName : row.name) ?? '',
    kind: isOfPlant ? row.deviceType : (row.type ?? row.deviceType),
    state: isOfPlant ? row.deviceStatus : row.deviceState,
    plantId: isOfPlant ? (row.stationId ?? row.siteId) : row.siteId,
    generationEnergy: isOfPlant ? row.generation : row.dailyPowerGeneration,
    isConfigured: Boolean(row.config),
  };
}

/** A device without a name of its own goes by its kind. */
export const shownNameOf = ({name, kind}: Pick<ListedDevice, 'name' | 'kind'>): string =>
  name || parseDeviceTypeDesc(kind);

/** What heads the page of a device: the name that it has, else the one that it was opened with. */
export const headingOf = (
  device: DeviceDetail | undefined,
  {deviceName, deviceType}: {deviceName?: string; deviceType?: DeviceKind},
): string =>
  device?.deviceName ||
  device?.name ||
  deviceName ||
  [parseDeviceTypeDesc(device?.type ?? deviceType), device?.deviceSn].filter(Boolean).join(' ');
