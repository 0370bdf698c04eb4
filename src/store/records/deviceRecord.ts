/** The device data that the service returns for lists, for device pages and for the connections between devices. */
import type {OuterRelation} from './outerRelation';
import type {PlantId} from './plantListRecord';
import type {PermissionEntry} from '../slices/permissionInfo';

export type DeviceId = number | string;

/** The type of a device, such as "INVERTER". Some responses contain its number instead, also as text. */
export type RawDeviceType = string | number | null | undefined;
/** The state of a device. The service sends it as a number or as a word. */
export type RawDeviceState = string | number | null | undefined;

type Reading = number | string | null;

type ListedDevice = {
  deviceSn?: string;
  deviceType?: RawDeviceType;
  /** The ID of the model. */
  productId?: number | string;
  siteId?: PlantId;
  /** The ID of the power system inside the plant, which is not the ID of the plant. */
  systemId?: PlantId;
  parDeviceId?: DeviceId | null;
  parDeviceSn?: string | null;
  sensor?: string | null;
  /** The types of connection that a data logger supports, separated by commas. */
  communicationMode?: string | null;
  /** The current power of an inverter in W. */
  generationPower?: Reading;
  /** The configuration of a meter. Missing until a user has configured it. */
  config?: object | null;
  /** Whether the model supports remote control. The application adds this field after a separate request. */
  isRemoteControlEnable?: boolean;
};

/** A device in a list of devices from all plants. */
export type DeviceRecord = ListedDevice & {
  id: DeviceId;
  name?: string | null;
  type?: RawDeviceType;
  deviceState?: RawDeviceState;
  /** What the account may do with the plant of the device. */
  roleCode?: PermissionEntry[] | null;
  /** The relation through which the account has access to that plant. */
  entityRel?: OuterRelation | null;
  stationName?: string;
  /** The energy that an inverter has produced today, in kWh. */
  dailyPowerGeneration?: Reading;
};

/** A device in the list of one plant, for which the service uses other field names. */
export type PlantDeviceRecord = ListedDevice & {
  deviceId: DeviceId;
  deviceName?: string | null;
  deviceStatus?: RawDeviceState;
  stationId?: PlantId;
  /** The energy that an inverter has produced today, in kWh. */
  generation?: Reading;
  signalIntensity?: string | null;
  /** The time of the latest data in seconds since 1970. */
  collectionTime?: number | null;
  timeZone?: string | null;
};

export type DeviceField = {
  /** The label of the value. */
  key: string;
  storageName?: string;
  value?: Reading;
  orgValue?: Reading;
  unit?: string | null;
};

/** A group of current values, such as those of the grid connection. */
export type DeviceFieldCategory = {
  name?: string;
  tag?: string;
  serialNumber?: number | string;
  fieldList?: DeviceField[] | null;
};

export type DeviceDetail = {
  deviceId?: DeviceId;
  deviceSn?: string;
  name?: string | null;
  /** The new name, if the user has renamed the device since it was loaded. */
  deviceName?: string;
  type?: RawDeviceType;
  deviceState?: RawDeviceState;
  productId?: number | string;
  siteId?: PlantId;
  parDeviceId?: DeviceId | null;
  parDeviceSn?: string | null;
  timeZone?: string | null;
  /** The time of the latest data in seconds since 1970. */
  collectionTime?: number | null;
  /** The configuration of an inverter as JSON text. */
  configModule?: string | null;
  paramCategoryList?: DeviceFieldCategory[];
};

/** The data that is needed to connect a data logger to a network and to control it locally. */
export type GatewayConfigInfo = {
  deviceSn?: string;
  deviceType?: number | string;
  model?: string;
  hardwareVersion?: string;
  initFirmwareVersion?: string;
  communicationMode?: string | null;
  networkingConfig?: number | string | null;
  wifiFrequency?: string | null;
  localCommMode?: string | null;
};

export type DeviceCode = {supportControl?: boolean | number | null};

/** A device with the devices that send their data through it. */
export type DeviceCommRecord = {
  deviceId: DeviceId;
  sn?: string;
  deviceName?: string | null;
  deviceType?: RawDeviceType;
  deviceState?: RawDeviceState;
  collectionTime?: number | null;
  timeZone?: string | null;
  childList?: DeviceCommRecord[] | null;
};

/** The readings of one value of a device on one day. `collectionTime` is in seconds since 1970. */
export type DeviceDaySeries = {
  storageName: string;
  unit?: string | null;
  detailList?: {collectionTime: number; value: Reading}[] | null;
};
