/** Devices as the service describes them: in lists, on their own pages, and as parts of a plant's wiring. */
import type {OuterRelation} from './outerRelation';
import type {PlantId} from './plantListRecord';
import type {PermissionEntry} from '../slices/permissionInfo';

export type DeviceId = number | string;

/** The service writes a kind as its key, as its number or as that number in a text. */
export type DeviceKind = string | number | null | undefined;
/** States come as numbers or as words. */
export type DeviceState = string | number | null | undefined;

type Reading = number | string | null;

type ListedDevice = {
  deviceSn?: string;
  deviceType?: DeviceKind;
  /** The model. */
  productId?: number | string;
  siteId?: PlantId;
  /** The power system within the plant: never the plant itself. */
  systemId?: PlantId;
  parDeviceId?: DeviceId | null;
  parDeviceSn?: string | null;
  sensor?: string | null;
  /** Of data loggers: the links they know, separated by commas. */
  communicationMode?: string | null;
  /** W, of inverters. */
  generationPower?: Reading;
  /** Of meters: absent until somebody has set them up. */
  config?: object | null;
  /** Added here: whether the model can be controlled from afar. */
  isRemoteControlEnable?: boolean;
};

/** A device among those of all plants. */
export type DeviceRecord = ListedDevice & {
  id: DeviceId;
  name?: string | null;
  type?: DeviceKind;
  deviceState?: DeviceState;
  /** What the account may do with the device's plant, and how the plant has reached it. */
  roleCode?: PermissionEntry[] | null;
  entityRel?: OuterRelation | null;
  stationName?: string;
  /** kWh made today, of inverters. */
  dailyPowerGeneration?: Reading;
};

/** The same device among those of its plant, where its fields have other names. */
export type PlantDeviceRecord = ListedDevice & {
  deviceId: DeviceId;
  deviceName?: string | null;
  deviceStatus?: DeviceState;
  stationId?: PlantId;
  /** kWh made today, of inverters. */
  generation?: Reading;
  signalIntensity?: string | null;
  /** Epoch seconds of the last data. */
  collectionTime?: number | null;
  timeZone?: string | null;
};

export type DeviceField = {
  /** The label. */
  key: string;
  storageName?: string;
  value?: Reading;
  orgValue?: Reading;
  unit?: string | null;
};

/** Values of the moment that belong together. */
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
  /** What the user has renamed it to since. */
  deviceName?: string;
  type?: DeviceKind;
  deviceState?: DeviceState;
  productId?: number | string;
  siteId?: PlantId;
  parDeviceId?: DeviceId | null;
  parDeviceSn?: string | null;
  timeZone?: string | null;
  /** Epoch seconds of the last data. */
  collectionTime?: number | null;
  /** JSON text. */
  configModule?: string | null;
  paramCategoryList?: DeviceFieldCategory[];
};

/** How a data logger is put on the network and reached. */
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

/** A device with what hangs on it. */
export type DeviceCommRecord = {
  deviceId: DeviceId;
  sn?: string;
  deviceName?: string | null;
  deviceType?: DeviceKind;
  deviceState?: DeviceState;
  collectionTime?: number | null;
  timeZone?: string | null;
  childList?: DeviceCommRecord[] | null;
};

/** What a device measured on one day. `collectionTime` is in epoch seconds. */
export type DeviceDaySeries = {
  storageName: string;
  unit?: string | null;
  detailList?: {collectionTime: number; value: Reading}[] | null;
};
