/**
 * The open device, in two sets of fields: a device's home page and its detail page can be open one
 * above the other, and leaving the detail page must not clear what the page below shows.
 */
import {
  RESET_DATA_AFTER_LOG_IN,
  RESET_DEVICE_DATA,
  RESET_DEVICE_DATA_NOT_HOME,
  UPDATE_DEVICE,
  UPDATE_DEVICE_NAME,
} from '@/store/actionTypes';
import {createSlice, merge, reset} from '@/store/createSlice';

/** A device as the detail request answers; `deviceName` is what the user has renamed it to. */
export type DeviceRecord = {deviceName?: string; [field: string]: unknown};
/** Series, parameters and configurations; the handlers that write them know their shape. */
export type DeviceChartRecord = unknown;
export type DeviceParameterList = unknown[];
export type GatewayConfig = Record<string, unknown>;
export type DeviceCode = {supportControl?: boolean; [field: string]: unknown};
export type DeviceNode = Record<string, unknown>;

type HomeFields = {
  deviceHome?: DeviceRecord | null;
  deviceHomeDayRecord?: DeviceChartRecord;
  displayDeviceHomeDayRecord?: DeviceChartRecord;
  homeParameterSelectedList?: DeviceParameterList;
  homeChartDate?: Date;
  homeDayParameters?: DeviceParameterList;
  homeDeviceCode?: DeviceCode | null;
  homeGatewayConfigInfo?: GatewayConfig | null;
};

type DetailFields = {
  deviceDetail?: DeviceRecord | null;
  deviceDayRecord?: DeviceChartRecord;
  displayDeviceDayRecord?: DeviceChartRecord;
  parameterSelectedList?: DeviceParameterList;
  chartDate?: Date;
  dayParameters?: DeviceParameterList;
  deviceCode?: DeviceCode | null;
  gatewayConfigInfo?: GatewayConfig | null;
  deviceMonthRecord?: DeviceChartRecord;
  parentDevices?: DeviceNode | null;
  childDevices?: {list: DeviceNode[]; total?: number; page?: number} | DeviceNode[] | null;
  /** The latest day that the charts offer. */
  maxChartDate?: Date;
  monthParameters?: DeviceParameterList;
  yearParameters?: DeviceParameterList;
  totalParameters?: DeviceParameterList;
  isDayLoading?: boolean;
  isMonthLoading?: boolean;
  isYearLoading?: boolean;
  isTotalLoading?: boolean;
  isHomeChartLoading?: boolean;
};

export type DeviceModuleState = HomeFields & DetailFields;

const homeFields = [
  'deviceHome',
  'deviceHomeDayRecord',
  'displayDeviceHomeDayRecord',
  'homeParameterSelectedList',
  'homeChartDate',
  'homeDayParameters',
  'homeDeviceCode',
  'homeGatewayConfigInfo',
] as const satisfies readonly (keyof HomeFields)[];

const initial: DeviceModuleState = {homeParameterSelectedList: []};

export const deviceModule = createSlice(initial, {
  [UPDATE_DEVICE]: merge,
  [UPDATE_DEVICE_NAME]: (state, {deviceName}: {deviceName: string}) => ({
    ...state,
    deviceDetail: {...state.deviceDetail, deviceName},
  }),
  [RESET_DEVICE_DATA]: reset,
  [RESET_DATA_AFTER_LOG_IN]: reset,
  [RESET_DEVICE_DATA_NOT_HOME]: state =>
    Object.fromEntries(homeFields.map(field => [field, state[field]])) as HomeFields,
});
