/** Types and states of devices, and how data loggers connect to the network. */
import type {MessageKey} from '@/catalogue';
import {createTable} from './table';

export type DeviceTypeItem = {
  /** The service identifies the device type by this number in some records, and by `key` in most others. */
  readonly type: number;
  readonly key: string;
  readonly title: MessageKey;
  readonly icon: string;
};

export const DeviceType = createTable<DeviceTypeItem>()({
  ALL: {type: -1, key: '', title: 'device_type_0', icon: ''},
  OTHER_TYPE: {type: 7, key: 'OTHER_TYPE', title: 'plant_detail249', icon: ''},
  INVERTER: {type: 1, key: 'INVERTER', title: 'device_type_2', icon: ''},
  COMBINER_BOX: {type: 2, key: 'COMBINER_BOX', title: 'device_type_3', icon: ''},
  BATTERY: {type: 3, key: 'BATTERY', title: 'device_type_4', icon: ''},
  WEATHER_STATION: {type: 4, key: 'WEATHER_STATION', title: 'device_type_5', icon: ''},
  METER: {type: 5, key: 'METER', title: 'device_type_6', icon: ''},
  AIR_CONDITIONING: {type: 6, key: 'AIR_CONDITIONING', title: 'device_type_7', icon: ''},
  HARMONIC_METER: {type: 8, key: 'HARMONIC_METER', title: 'device_type_8', icon: ''},
  QUALITY_MONITOR: {type: 9, key: 'QUALITY_MONITOR', title: 'device_type_9', icon: ''},
  SMART_HOME: {type: 10, key: 'SMART_HOME', title: 'device_type_10', icon: ''},
  SOLAR_TRACKING_CONTROLLER: {type: 11, key: 'SOLAR_TRACKING_CONTROLLER', title: 'device_type_11', icon: ''},
  SOLAR_RADIATION_SPECTROMETER: {
    type: 12,
    key: 'SOLAR_RADIATION_SPECTROMETER',
    title: 'device_type_12',
    icon: '',
  },
  DTU: {type: 13, key: 'DTU', title: 'device_type_13', icon: ''},
  REPEATER: {type: 14, key: 'REPEATER', title: 'device_type_14', icon: ''},
  MICRO_INVERTER: {type: 15, key: 'MICRO_INVERTER', title: 'device_type_15', icon: ''},
  PV_MODULE: {type: 16, key: 'PV_MODULE', title: 'device_type_16', icon: ''},
  ELECTRIC_SOURCE: {type: 17, key: 'ELECTRIC_SOURCE', title: 'device_type_17', icon: ''},
  COLLECTOR: {type: 18, key: 'COLLECTOR', title: 'device_type_18', icon: ''},
  FAN: {type: 19, key: 'FAN', title: 'device_type_19', icon: ''},
  WATER_PUMP: {type: 20, key: 'WATER_PUMP', title: 'device_type_20', icon: ''},
  HYBRID_POWER_SYSTEM_CABINET: {
    type: 21,
    key: 'HYBRID_POWER_SYSTEM_CABINET',
    title: 'device_type_21',
    icon: '',
  },
  // "API" is not a message key, so the title is the same in all languages.
  API: {type: -2, key: 'API', title: 'API' as MessageKey, icon: ''},
  EPM: {type: 23, key: 'EPM', title: 'device_type_23', icon: ''},
  GAS_METER: {type: 24, key: 'GAS_METER', title: 'device_type_30', icon: ''},
  SMART_METER: {type: 26, key: 'SMART_METER', title: 'device_type_24', icon: ''},
  TYPE_RF_SUB_DEVICE: {type: 27, key: 'TYPE_RF_SUB_DEVICE', title: 'device_type_29', icon: ''},
  TYPE_OFF_GRID_INVERTER: {type: 28, key: 'TYPE_OFF_GRID_INVERTER', title: 'device_type_25', icon: ''},
  BOX_TRANSFORMER: {type: 31, key: 'BOX_TRANSFORMER', title: 'device_type_26', icon: ''},
  SWITCHGEAR: {type: 32, key: 'SWITCHGEAR', title: 'device_type_27', icon: ''},
  OPTIMIZER: {type: 34, key: 'OPTIMIZER', title: 'device_type_28', icon: ''},
  DC_CONVERTER: {type: 37, key: 'DC_CONVERTER', title: 'device_type_31', icon: ''},
  SURGE_PROTECTION: {type: 38, key: 'SURGE_PROTECTION', title: 'device_type_32', icon: ''},
  MECD: {type: 30, key: 'MECD', title: 'device_type_33', icon: ''},
  FLOW_METER_THERMOMETER: {type: 29, key: 'FLOW_METER_THERMOMETER', title: 'device_type_34', icon: ''},
  RELAY_BOX: {type: 36, key: 'RELAY_BOX', title: 'device_type_35', icon: ''},
  FEED_IN_LIMIT: {type: 47, key: 'FEED_IN_LIMIT', title: 'device_type_36', icon: ''},
  CHARGING_STATION: {type: 35, key: 'CHARGING_STATION', title: 'device_type_37', icon: ''},
  PCS: {type: 46, key: 'PCS', title: 'device_type_46', icon: ''},
  MICRO_STORAGE_IN_ONE: {type: 48, key: 'MICRO_STORAGE_IN_ONE', title: 'device_type_48', icon: ''},
  OPTIMIZER_CONCENTRATOR: {type: 49, key: 'OPTIMIZER_CONCENTRATOR', title: 'device_type_49', icon: ''},
  SOCKET: {type: 52, key: 'SOCKET', title: 'device_type_52', icon: ''},
  SMART_TX: {type: 55, key: 'SMART_TX', title: 'device_type_55', icon: ''},
  METER_READER: {type: 56, key: 'METER_READER', title: 'device_type_56', icon: ''},
});

/** Returns the options of the device type picker. */
export const getAllSupportedDeviceTypeList = (): DeviceTypeItem[] => [
  DeviceType.COLLECTOR,
  DeviceType.INVERTER,
  DeviceType.METER,
  DeviceType.BATTERY,
  DeviceType.PV_MODULE,
  DeviceType.COMBINER_BOX,
  DeviceType.WEATHER_STATION,
  DeviceType.MICRO_INVERTER,
  DeviceType.SMART_METER,
  DeviceType.SOLAR_TRACKING_CONTROLLER,
  DeviceType.TYPE_RF_SUB_DEVICE,
  DeviceType.TYPE_OFF_GRID_INVERTER,
  DeviceType.EPM,
  DeviceType.DTU,
  DeviceType.REPEATER,
  DeviceType.ELECTRIC_SOURCE,
  DeviceType.QUALITY_MONITOR,
  DeviceType.HARMONIC_METER,
  DeviceType.SMART_HOME,
  DeviceType.AIR_CONDITIONING,
  DeviceType.FAN,
  DeviceType.WATER_PUMP,
  DeviceType.HYBRID_POWER_SYSTEM_CABINET,
  DeviceType.GAS_METER,
  DeviceType.BOX_TRANSFORMER,
  DeviceType.SWITCHGEAR,
  DeviceType.OTHER_TYPE,
  DeviceType.OPTIMIZER,
  DeviceType.DC_CONVERTER,
  DeviceType.SURGE_PROTECTION,
  DeviceType.MECD,
  DeviceType.FLOW_METER_THERMOMETER,
  DeviceType.RELAY_BOX,
  DeviceType.FEED_IN_LIMIT,
  DeviceType.CHARGING_STATION,
  DeviceType.PCS,
  DeviceType.MICRO_STORAGE_IN_ONE,
  DeviceType.OPTIMIZER_CONCENTRATOR,
  DeviceType.SOCKET,
  DeviceType.SMART_TX,
  DeviceType.METER_READER,
];

/** Returns the device types that both lists below contain after their first two types. */
const getFurtherDeviceTypes = (): DeviceTypeItem[] => [
  DeviceType.METER,
  DeviceType.PV_MODULE,
  DeviceType.COMBINER_BOX,
  DeviceType.WEATHER_STATION,
  DeviceType.MICRO_INVERTER,
  DeviceType.BATTERY,
  DeviceType.REPEATER,
  DeviceType.FAN,
  DeviceType.EPM,
  DeviceType.HYBRID_POWER_SYSTEM_CABINET,
  DeviceType.SMART_METER,
  DeviceType.TYPE_OFF_GRID_INVERTER,
  DeviceType.BOX_TRANSFORMER,
  DeviceType.SWITCHGEAR,
  DeviceType.OPTIMIZER,
  DeviceType.DC_CONVERTER,
  DeviceType.SURGE_PROTECTION,
  DeviceType.DTU,
  DeviceType.FLOW_METER_THERMOMETER,
  DeviceType.RELAY_BOX,
  DeviceType.FEED_IN_LIMIT,
  DeviceType.CHARGING_STATION,
  DeviceType.PCS,
  DeviceType.MICRO_STORAGE_IN_ONE,
  DeviceType.OPTIMIZER_CONCENTRATOR,
  DeviceType.SOCKET,
  DeviceType.SMART_TX,
  DeviceType.METER_READER,
];

/** Returns the device types for the Italian grid self-check. */
export const getItalyCheckSupportedDeviceTypeList = (): DeviceTypeItem[] => [
  DeviceType.INVERTER,
  DeviceType.COLLECTOR,
  ...getFurtherDeviceTypes(),
];

/** Returns the device types for the device pages of a plant and for the device filter. */
export const getPlantAllSupportedDeviceTypeList = (): DeviceTypeItem[] => [
  DeviceType.COLLECTOR,
  DeviceType.INVERTER,
  ...getFurtherDeviceTypes(),
];

/** Returns the types that the device list shows until the user selects others. */
export const getDefaultDeviceTypeList4Monitor = (): string[] => ['INVERTER', 'METER', 'COLLECTOR'];

/**
 * The state of a device. The fields that begin with `gateway` are for data loggers, the others for all other devices.
 */
export type DeviceStatusItem = {
  /** The service identifies the state by `key` in some records, and by `value` in others. */
  readonly key: number;
  readonly value: string;
  readonly title: MessageKey;
  readonly icon: string;
  readonly iconColor: string;
  readonly dotColor: string;
  readonly bgColor: string;
  readonly gatewayColor: string;
  readonly gatewayTitle: MessageKey;
  readonly gatewayIcon: string;
};

export const DeviceStatus = createTable<DeviceStatusItem>()({
  ALL: {
    key: -1,
    value: '',
    title: 'device_status_0',
    icon: '',
    iconColor: '',
    dotColor: '#868686',
    bgColor: '#868686',
    gatewayColor: '#868686',
    gatewayTitle: 'gateway_status_none',
    gatewayIcon: 'weipeizhi',
  },
  INACTIVATED: {
    key: 0,
    value: 'INACTIVATED',
    title: 'device_status_1',
    icon: 'weilianjie',
    iconColor: '#9B9999',
    dotColor: '#868686',
    bgColor: '#868686',
    gatewayColor: '#868686',
    gatewayTitle: 'gateway_status_none',
    gatewayIcon: 'weilianjie',
  },
  NORMAL: {
    key: 1,
    value: 'NORMAL',
    title: 'device_status_2',
    icon: 'equip-online',
    iconColor: '#00CE8C',
    dotColor: '#41D068',
    bgColor: '#25C0CF',
    gatewayColor: '#4EBE2F',
    gatewayTitle: 'gateway_status_online',
    gatewayIcon: 'equip-online',
  },
  ALERTING: {
    key: 2,
    value: 'ALERTING',
    title: 'device_status_3',
    icon: 'equip-alarm',
    iconColor: '#FD5E55',
    dotColor: '#FD5E55',
    bgColor: '#FD5E55',
    gatewayColor: '#FD5E55',
    gatewayTitle: 'gateway_status_alarm',
    gatewayIcon: 'equip-alarm',
  },
  OFFLINE: {
    key: 3,
    value: 'OFFLINE',
    title: 'device_status_4',
    icon: 'equip-offline',
    iconColor: '#FB9C2B',
    dotColor: '#FB9C2B',
    bgColor: '#FB9C2B',
    gatewayColor: '#FB9C2B',
    gatewayTitle: 'gateway_status_offline',
    gatewayIcon: 'equip-offline',
  },
});

/** Returns the device states in the order in which filters show them. */
export const getDeviceStatusList = (withAll = false): DeviceStatusItem[] => [
  ...(withAll ? [DeviceStatus.ALL] : []),
  DeviceStatus.INACTIVATED,
  DeviceStatus.NORMAL,
  DeviceStatus.OFFLINE,
  DeviceStatus.ALERTING,
];

export type DeviceAssociationStatusItem = {
  readonly key: number;
  readonly title: MessageKey;
};

/** Whether a device belongs to a plant. */
export const DeviceAssociationStatus = createTable<DeviceAssociationStatusItem>()({
  ALL: {key: 0, title: 'all8'},
  LINKED: {key: 2, title: 'device21'},
  NONE: {key: 3, title: 'device22'},
});

export type GatewayNetConfigModeItem = {
  readonly key: number;
  /** The name of the mode in the native Wi-Fi configuration. */
  readonly value: string;
};

/** How the user connects a data logger to the network. An unknown number is treated as `AP`. */
export const GatewayNetConfigMode = createTable<GatewayNetConfigModeItem>()({
  AP: {key: 1, value: 'AP'},
  SMART_LINK: {key: 2, value: 'LSW'},
  GROWATT: {key: 3, value: 'Growatt'},
  SMARTBLE_LINK: {key: 4, value: 'smartblelink'},
  BLE_MESH_1: {key: 5, value: 'BleMesh1'},
});

export type GatewayCommModeItem = {
  readonly key: number;
  /** Shown without translation. */
  readonly title: string;
};

/** The connection through which a data logger sends its data. */
export const GatewayCommMode = createTable<GatewayCommModeItem>()({
  GPRS: {key: 1, title: 'GPRS'},
  WIFI: {key: 2, title: 'WiFi'},
  ETHERNET: {key: 3, title: 'Ethernet'},
  G_4: {key: 4, title: '4G'},
  CDMA: {key: 5, title: 'CDMA'},
  WCDMA: {key: 6, title: 'WCDMA'},
  NB_IOT: {key: 7, title: 'NB-IOT'},
});

/** The category of the connection through which a data logger sends its data. */
export const GatewayCommModeType = {WIFI: 1, CELLULAR: 2, OTHER: 3} as const;

export type SimCardStatusItem = {
  readonly key: number;
  readonly title: MessageKey;
};

/** The state of the SIM card in a cellular data logger. */
export const SimCardStatus = createTable<SimCardStatusItem>()({
  NOT_ACTIVE: {key: 1, title: 'device_status_1'},
  NORMAL: {key: 2, title: 'plant14'},
  OVERDUE: {key: 3, title: 'com_check38'},
  AFTER_CHARGE: {key: 4, title: 'com_check40'},
  WRITE_OFF: {key: 5, title: 'com_check41'},
  ABOUT_TO_EXPIRE: {key: 6, title: 'com_check39'},
});
