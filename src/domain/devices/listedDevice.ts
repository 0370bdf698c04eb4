import type {
  DeviceDetail,
  DeviceId,
  DeviceRecord,
  PlantDeviceRecord,
  RawDeviceState,
  RawDeviceType,
} from '@/store/records/deviceRecord';
import type {PlantId} from '@/store/records/plantListRecord';
import {parseDeviceTypeDesc} from './deviceTypes';

/**
 * A device in a list. The service uses different field names for the devices of one plant and those of all plants;
 * this is the common format.
 */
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
  /** Empty if the user has not named the device. */
  name: string;
  kind: RawDeviceType;
  state: RawDeviceState;
  plantId?: PlantId;
  /** Production of today, in kWh. */
  generationEnergy?: number | string | null;
  isConfigured: boolean;
};

/**
 * Converts a device from the service. Only the devices in the list for all plants have `roleCode` and `entityRel`,
 * which say what the account may do in the plant.
 */
export function toListedDevice(row: DeviceRecord | PlantDeviceRecord): ListedDevice {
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

/** Returns the name of a device, or its type if it has none. */
export const getDeviceDisplayName = ({name, kind}: Pick<ListedDevice, 'name' | 'kind'>): string =>
  name || parseDeviceTypeDesc(kind);

/**
 * Returns the title for the page of a device: its name, the name with which the page was opened, or the type and
 * serial number.
 */
export const getDevicePageTitle = (
  device: DeviceDetail | undefined,
  {deviceName, deviceType}: {deviceName?: string; deviceType?: RawDeviceType},
): string =>
  device?.deviceName ||
  device?.name ||
  deviceName ||
  [parseDeviceTypeDesc(device?.type ?? deviceType), device?.deviceSn].filter(Boolean).join(' ');
