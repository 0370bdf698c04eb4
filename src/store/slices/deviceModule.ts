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

/** The series of a chart by the name of the measured value at the service. */
export type DeviceSeries = Record<string, ChartSourceSeries>;

/** The date that was last selected for each period of a chart. */
export type DeviceChartDate = {
  dayDate: Date;
  monthDate: Date;
  yearDate: Date;
  /** The first and the last year, such as "2020 - 2025". */
  totalDate: string;
  periodType?: Period;
};

// Records are missing until they are loaded, and null if they could not be loaded.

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
  /** The device through which this one sends its data, such as a data logger. */
  parentDevices?: DeviceCommRecord | null;
  /** The devices that send their data through this one. */
  childDevices?: {list: DeviceCommRecord[]; total?: number; page?: number} | null;
  /** The latest day that can be selected in the charts. */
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

/**
 * The data of the device that was loaded last, in one set of fields for device home pages and one for detail pages.
 * Device pages do not read it but keep their own data, because pages of several devices can be open at the same time.
 */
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
