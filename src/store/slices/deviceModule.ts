/**
 * The device that was loaded last, in two sets of fields: one for home pages and one for detail pages. The pages of
 * devices keep what they show themselves, since several can lie one above the other.
 */
import type {ChartData, ChartParameter, ChartSourceSeries} from '@/charts/data/chartData';
import type {Period} from '@/foundation/enums/periodType';
import {
  RESET_DATA_AFTER_LOG_IN,
  RESET_DEVICE_DATA,
  RESET_DEVICE_DATA_NOT_HOME,
  UPDATE_DEVICE,
  UPDATE_DEVICE_NAME,
} from '@/store/actionTypes';
import {createSlice} from '@/store/createSlice';
import type {
  DeviceCode,
  DeviceCommRecord,
  DeviceDaySeries,
  DeviceDetail,
  GatewayConfigInfo,
} from '@/store/records/deviceRecord';

/** By the name under which the service keeps each series. */
export type DeviceSeries = Record<string, ChartSourceSeries>;

/** The dates last chosen for each period of a chart. */
export type DeviceChartDate = {
  dayDate: Date;
  monthDate: Date;
  yearDate: Date;
  /** The first and the last year. */
  totalDate: string;
  periodType?: Period;
};

// Records are null when they could not be had, and absent until their answer has come.

type HomeFields = {
  deviceHome?: DeviceDetail | null;
  deviceHomeDayRecord?: DeviceSeries;
  displayDeviceHomeDayRecord?: ChartData;
  homeParameterSelectedList?: ChartParameter[];
  homeChartDate?: DeviceChartDate;
  homeDayParameters?: ChartParameter[];
  homeDeviceCode?: DeviceCode | null;
  homeGatewayConfigInfo?: GatewayConfigInfo | null;
};

type DetailFields = {
  deviceDetail?: DeviceDetail | null;
  deviceDayRecord?: DeviceSeries | DeviceDaySeries[];
  displayDeviceDayRecord?: ChartData;
  displayDeviceMonthRecord?: ChartData;
  displayDeviceYearRecord?: ChartData;
  displayDeviceTotalRecord?: ChartData;
  parameterSelectedList?: ChartParameter[];
  chartDate?: DeviceChartDate;
  dayParameters?: ChartParameter[];
  deviceCode?: DeviceCode | null;
  gatewayConfigInfo?: GatewayConfigInfo | null;
  deviceMonthRecord?: DeviceSeries;
  /** Of the next two a device has one: its parent, or else whatever hangs on it. */
  parentDevices?: DeviceCommRecord | null;
  childDevices?: {list: DeviceCommRecord[]; total?: number; page?: number} | null;
  /** The latest day that the charts offer. */
  maxChartDate?: Date;
  monthParameters?: ChartParameter[];
  yearParameters?: ChartParameter[];
  totalParameters?: ChartParameter[];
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

export const deviceModule = createSlice(initial, ({merge, reset}) => ({
  [UPDATE_DEVICE]: merge,
  [UPDATE_DEVICE_NAME]: (state, {deviceName}: {deviceName: string}) => ({
    ...state,
    deviceDetail: {...state.deviceDetail, deviceName},
  }),
  [RESET_DEVICE_DATA]: reset,
  [RESET_DATA_AFTER_LOG_IN]: reset,
  [RESET_DEVICE_DATA_NOT_HOME]: state =>
    Object.fromEntries(homeFields.map(field => [field, state[field]])) as HomeFields,
}));
