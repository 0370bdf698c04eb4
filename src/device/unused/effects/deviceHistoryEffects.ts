/** Fetches any values of a device for a day, a month, a year or all years. */
import {dataOf, type FromScreen} from '@/common/effects/answer';
import {operation} from '@/common/effects/operation';
import {chartParametersOf, parseChartParamList} from '@/domain/devices/charts/chartParameters';
import {drawSeries, newChartDate, writtenDate} from '@/domain/devices/charts/deviceCharts';
import {buildDayChartSeries, buildPeriodChartSeries, yearsOf} from '@/domain/devices/charts/deviceSeries';
import {
  getDeviceDayStatistic,
  getDeviceHistoryData,
  getDeviceMonthStatistic,
  getDeviceParams,
  getDeviceStatisticsData,
  getDeviceTotalStatistic,
  getDeviceYearStatistic,
  type DeviceStatisticRecord,
} from '@/domain/devices/services/deviceService';
import {zoneOf} from '@/domain/devices/zoneOf';
import {DataQueryType, ParamsQueryType} from '@/foundation/enums';
import {PeriodType, type Period} from '@/foundation/enums/periodType';
import type {RequestResult} from '@/foundation/http/client';
import {TempUnit} from '@/foundation/units/temperature';
import {startOfDay, type CalendarDay} from '@/foundation/units/zoneDays';
import type {Action} from '@/store/action';
import {
  REQUEST_ALERT_DEVICE_CHART,
  REQUEST_DEVICE_CHART_RECORD,
  REQUEST_DEVICE_MONTH_STATISTIC,
  REQUEST_DEVICE_PARAMS,
  REQUEST_DEVICE_TOTAL_STATISTIC,
  REQUEST_DEVICE_YEAR_STATISTIC,
  UPDATE_DEVICE,
} from '@/store/actionTypes';
import type {DeviceDaySeries, DeviceId} from '@/store/records/deviceRecord';
import {withLoading} from '@/store/effects/loading';
import {all, call, put, select} from '@/store/effects/saga';

const isFahrenheitChosen = () => select(({mine}) => mine.tempUnit.key === TempUnit.F.key);

/** Which values the charts offer: the curves of a day, and the sums of longer periods. */
export function* requestDeviceParams({
  payload: {productId, goNextCallback},
}: Action<{productId: number | string; goNextCallback?: () => void}>) {
  const isFahrenheit = yield* isFahrenheitChosen();
  const {day, longer} = yield* all({
    day: call(getDeviceParams, {productId, queryType: ParamsQueryType.DAY}),
    longer: call(getDeviceParams, {productId, queryType: ParamsQueryType.MONTH}),
  });
  const listOf = (entries: typeof day) =>
    parseChartParamList(chartParametersOf(dataOf(entries) ?? [], isFahrenheit));
  if (day.status) yield* put({type: UPDATE_DEVICE, payload: {dayParameters: listOf(day)}});
  if (longer.status) {
    const list = listOf(longer);
    yield* put({
      type: UPDATE_DEVICE,
      payload: {monthParameters: list, yearParameters: list, totalParameters: list},
    });
  }
  goNextCallback?.();
}

type ChartRequest = CalendarDay & {
  deviceId: DeviceId;
  /** When the period was chosen. */
  date: Date;
  periodType: Period;
  isShowLoading?: boolean;
};

/** A day comes as series, every longer period as records of all values. */
type Measured = {series?: DeviceDaySeries[]; records?: DeviceStatisticRecord[]};

const inDays = async (asked: ReturnType<typeof getDeviceDayStatistic>) => ({series: dataOf(await asked)});
const inRecords = async (asked: Promise<RequestResult<{records: DeviceStatisticRecord[]}>>) => ({
  records: dataOf(await asked)?.records,
});

const periods = {
  [PeriodType.Day]: {
    date: 'dayDate',
    isLoading: 'isDayLoading',
    parameters: 'dayParameters',
    chart: 'displayDeviceDayRecord',
    nameOf: ({year, month, day}: CalendarDay) => writtenDate('-', year, month, day),
    ask: ({deviceId, year, month, day}: ChartRequest): Promise<Measured> =>
      inDays(getDeviceDayStatistic({deviceId, day: writtenDate('/', year, month, day)})),
  },
  [PeriodType.Month]: {
    date: 'monthDate',
    isLoading: 'isMonthLoading',
    parameters: 'monthParameters',
    chart: 'displayDeviceMonthRecord',
    nameOf: ({year, month}: CalendarDay) => writtenDate('-', year, month),
    ask: ({deviceId, year, month}: ChartRequest): Promise<Measured> =>
      inRecords(getDeviceMonthStatistic({deviceId, year, month})),
  },
  [PeriodType.Year]: {
    date: 'yearDate',
    isLoading: 'isYearLoading',
    parameters: 'yearParameters',
    chart: 'displayDeviceYearRecord',
    nameOf: ({year}: CalendarDay) => String(year),
    ask: ({deviceId, year}: ChartRequest): Promise<Measured> =>
      inRecords(getDeviceYearStatistic({deviceId, year})),
  },
  [PeriodType.Total]: {
    date: undefined,
    isLoading: 'isTotalLoading',
    parameters: 'totalParameters',
    chart: 'displayDeviceTotalRecord',
    nameOf: () => '',
    ask: ({deviceId}: ChartRequest): Promise<Measured> => inRecords(getDeviceTotalStatistic({deviceId})),
  },
} as const;

export function* requestDeviceChartRecords({payload}: Action<ChartRequest>) {
  const {periodType, date, isShowLoading = true} = payload;
  const {maxChartDate, chartDate, ...device} = yield* select(state => state.deviceModule);
  const isFahrenheit = yield* isFahrenheitChosen();
  const period = periodType === PeriodType.Week ? undefined : periods[periodType];
  const dates = {
    ...(chartDate ?? newChartDate(maxChartDate)),
    ...(period?.date && {[period.date]: date}),
    periodType,
  };
  yield* put({type: UPDATE_DEVICE, payload: {chartDate: dates}});
  if (!period) return;

  const parameters = device[period.parameters] ?? [];
  const drawn = ({series = [], records = []}: Measured) => {
    const isDay = periodType === PeriodType.Day;
    const built = isDay
      ? buildDayChartSeries(series, startOfDay(payload, zoneOf(device.deviceDetail)), isFahrenheit)
      : buildPeriodChartSeries(records, parameters, periodType);
    const {chart, parameterList} = drawSeries(built, parameters, periodType, period.nameOf(payload));
    return {
      [isDay ? 'deviceDayRecord' : 'deviceMonthRecord']: built,
      [period.chart]: chart,
      parameterSelectedList: parameterList,
      ...(periodType === PeriodType.Total && {chartDate: {...dates, totalDate: yearsOf(records)}}),
    };
  };
  yield* put({type: UPDATE_DEVICE, payload: {...drawn({}), [period.isLoading]: true}});
  try {
    const measured = yield* withLoading(isShowLoading, () => call(() => period.ask(payload)));
    if (measured.series ?? measured.records) yield* put({type: UPDATE_DEVICE, payload: drawn(measured)});
  } finally {
    yield* put({type: UPDATE_DEVICE, payload: {[period.isLoading]: false}});
  }
}

type Chosen = {showParams?: string[]};

/** Nothing is asked while nothing is chosen. */
const whenChosen = <Question extends Chosen, Data>(
  ask: (question: Question) => Promise<RequestResult<Data>>,
) => {
  const load = operation(ask);
  return function* (action: {type: string; payload: Question & FromScreen<Data | []>}) {
    const {showParams, goNextCallback, isShowLoading = false} = action.payload;
    if (showParams?.length) yield* load({...action, payload: {...action.payload, isShowLoading}});
    else goNextCallback?.(false, []);
  };
};

type StatisticsQuestion = Parameters<typeof getDeviceStatisticsData>[0];

export const requestDeviceStatisticsData = whenChosen(
  ({
    queryType = DataQueryType.MONTH,
    year,
    month,
    ...question
  }: Partial<StatisticsQuestion> & {deviceId: DeviceId}) =>
    getDeviceStatisticsData({
      ...question,
      queryType,
      month: queryType === DataQueryType.MONTH ? month : undefined,
      year: queryType === DataQueryType.TOTAL ? undefined : year,
    }),
);

type HistoryQuestion = Omit<Parameters<typeof getDeviceHistoryData>[0], 'endDay'> & {endDay?: string};

export const requestDeviceHistoryData = whenChosen(({endDay, ...question}: HistoryQuestion) =>
  getDeviceHistoryData({...question, endDay: endDay ?? question.startDay}),
);

export const deviceHistoryEffects = {
  [REQUEST_DEVICE_PARAMS]: requestDeviceParams,
  [REQUEST_DEVICE_CHART_RECORD]: requestDeviceChartRecords,
  [REQUEST_DEVICE_MONTH_STATISTIC]: requestDeviceStatisticsData,
  [REQUEST_DEVICE_YEAR_STATISTIC]: requestDeviceStatisticsData,
  [REQUEST_DEVICE_TOTAL_STATISTIC]: requestDeviceStatisticsData,
  [REQUEST_ALERT_DEVICE_CHART]: requestDeviceHistoryData,
};
