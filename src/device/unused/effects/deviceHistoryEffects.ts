/** Effect handlers that load the values of a device for charts of a day, a month, a year or all years. */
import {getData, type WithCallback} from '@/common/effects/results';
import {createRequestHandler} from '@/common/effects/requestHandlers';
import {createChartParameters, parseChartParamList} from '@/domain/devices/charts/chartParameters';
import {buildDeviceChart, createChartDates, formatDateParts} from '@/domain/devices/charts/deviceCharts';
import {
  buildDayChartSeries,
  buildPeriodChartSeries,
  formatYearRange,
} from '@/domain/devices/charts/deviceSeries';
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
import {getDeviceTimeZone} from '@/domain/devices/getDeviceTimeZone';
import {DataQueryType, ParamsQueryType} from '@/foundation/enums';
import {PeriodType, type Period} from '@/foundation/enums/periodType';
import type {RequestResult} from '@/foundation/http/client';
import {TempUnit} from '@/foundation/units/temperature';
import {getStartOfDay, type CalendarDay} from '@/foundation/units/zoneDays';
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
import {withLoadingOverlay} from '@/store/effects/withLoadingOverlay';
import {all, call, put, select} from '@/store/effects/saga';

/**
 * Compares the keys of the units and reads the store at each request, so a changed unit applies
 * from the next load on.
 */
const selectIsFahrenheit = () => select(({mine}) => mine.tempUnit.key === TempUnit.F.key);

/** Loads the types of values that the charts can show: those for a single day, and those for longer periods. */
export function* requestDeviceParams({
  payload: {productId, goNextCallback},
}: Action<{productId: number | string; goNextCallback?: () => void}>) {
  const isFahrenheit = yield* selectIsFahrenheit();
  // Both queries run in parallel. The MONTH query stands for all longer periods, which is why its
  // list is stored three times below.
  const {day, longer} = yield* all({
    day: call(getDeviceParams, {productId, queryType: ParamsQueryType.DAY}),
    longer: call(getDeviceParams, {productId, queryType: ParamsQueryType.MONTH}),
  });
  const createParameterList = (entries: typeof day) =>
    parseChartParamList(createChartParameters(getData(entries) ?? [], isFahrenheit));
  // Each answer is stored on its own. If one query fails, its lists keep their earlier content
  // while the other's are still updated.
  if (day.status) yield* put({type: UPDATE_DEVICE, payload: {dayParameters: createParameterList(day)}});
  if (longer.status) {
    const list = createParameterList(longer);
    yield* put({
      type: UPDATE_DEVICE,
      payload: {monthParameters: list, yearParameters: list, totalParameters: list},
    });
  }
  // Runs after the lists are stored, so the callback can rely on them. It also runs when a query
  // reported failure, and gets no argument that says so.
  goNextCallback?.();
}

/**
 * The year, month and day select the data and name the chart, while date is only stored. Nothing
 * here derives one from the other, so the caller must keep them in agreement.
 */
type ChartRequest = CalendarDay & {
  deviceId: DeviceId;
  /** The selected date, which is stored for this type of period. */
  date: Date;
  periodType: Period;
  isShowLoading?: boolean;
};

/**
 * A day has a series for each type of value. Longer periods have a record of all values for each day, month or year.
 */
type Measurements = {series?: DeviceDaySeries[]; records?: DeviceStatisticRecord[]};

/**
 * This and loadRecords bring the different answers into the shape of Measurements. After an answer
 * without data the property is undefined, which the chart handler tells apart from an empty list.
 */
const loadSeries = async (request: ReturnType<typeof getDeviceDayStatistic>) => ({
  series: getData(await request),
});
const loadRecords = async (request: Promise<RequestResult<{records: DeviceStatisticRecord[]}>>) => ({
  records: getData(await request)?.records,
});

/**
 * Holds what differs between the periods: the names of their fields in the store, the name of the
 * chart and the request. The const assertion keeps the field names as literal types, so they can
 * serve as typed keys of the device state.
 */
const periods = {
  [PeriodType.Day]: {
    date: 'dayDate',
    isLoading: 'isDayLoading',
    parameters: 'dayParameters',
    chart: 'displayDeviceDayRecord',
    formatName: ({year, month, day}: CalendarDay) => formatDateParts('-', year, month, day),
    // The service receives the day with slashes, whereas the name of the chart uses hyphens.
    request: ({deviceId, year, month, day}: ChartRequest): Promise<Measurements> =>
      loadSeries(getDeviceDayStatistic({deviceId, day: formatDateParts('/', year, month, day)})),
  },
  [PeriodType.Month]: {
    date: 'monthDate',
    isLoading: 'isMonthLoading',
    parameters: 'monthParameters',
    chart: 'displayDeviceMonthRecord',
    formatName: ({year, month}: CalendarDay) => formatDateParts('-', year, month),
    request: ({deviceId, year, month}: ChartRequest): Promise<Measurements> =>
      loadRecords(getDeviceMonthStatistic({deviceId, year, month})),
  },
  [PeriodType.Year]: {
    date: 'yearDate',
    isLoading: 'isYearLoading',
    parameters: 'yearParameters',
    chart: 'displayDeviceYearRecord',
    formatName: ({year}: CalendarDay) => String(year),
    request: ({deviceId, year}: ChartRequest): Promise<Measurements> =>
      loadRecords(getDeviceYearStatistic({deviceId, year})),
  },
  [PeriodType.Total]: {
    date: undefined,
    isLoading: 'isTotalLoading',
    parameters: 'totalParameters',
    chart: 'displayDeviceTotalRecord',
    formatName: () => '',
    request: ({deviceId}: ChartRequest): Promise<Measurements> =>
      loadRecords(getDeviceTotalStatistic({deviceId})),
  },
} as const;

/**
 * Stores the selected date, shows an empty chart, loads the measurements and then builds the real
 * chart. The parameter lists come from the store, so requestDeviceParams has to run first; without
 * them the chart is built with an empty list.
 */
export function* requestDeviceChartRecords({payload}: Action<ChartRequest>) {
  const {periodType, date, isShowLoading = true} = payload;
  const {maxChartDate, chartDate, ...device} = yield* select(state => state.deviceModule);
  const isFahrenheit = yield* selectIsFahrenheit();
  // A week has no entry in the table. For it, only the dates and the period type are stored, and
  // nothing is loaded.
  const period = periodType === PeriodType.Week ? undefined : periods[periodType];
  // Later entries win. A month request replaces monthDate and keeps the stored dayDate and
  // yearDate, so each period remembers its own selection. The total has no date field, so only
  // periodType changes.
  const dates = {
    ...(chartDate ?? createChartDates(maxChartDate)),
    ...(period?.date && {[period.date]: date}),
    periodType,
  };
  yield* put({type: UPDATE_DEVICE, payload: {chartDate: dates}});
  if (!period) return;

  const parameters = device[period.parameters] ?? [];
  // Called twice: with no measurements to get the empty chart, and with the loaded ones for the
  // final chart. The defaults make both calls take the same path.
  const buildChartState = ({series = [], records = []}: Measurements) => {
    const isDay = periodType === PeriodType.Day;
    // Day values are placed from the start of the day in the device's time zone, not the phone's.
    // The other periods build their series from records and the parameter list.
    const deviceSeries = isDay
      ? buildDayChartSeries(
          series,
          getStartOfDay(payload, getDeviceTimeZone(device.deviceDetail)),
          isFahrenheit,
        )
      : buildPeriodChartSeries(records, parameters, periodType);
    const {chart, parameterList} = buildDeviceChart(
      deviceSeries,
      parameters,
      periodType,
      period.formatName(payload),
    );
    // Month, year and total share deviceMonthRecord, so the last one loaded replaces the others'
    // series there, but each has its own chart field. Only the total adds a totalDate, because its
    // range of years is known from the records alone.
    return {
      [isDay ? 'deviceDayRecord' : 'deviceMonthRecord']: deviceSeries,
      [period.chart]: chart,
      parameterSelectedList: parameterList,
      ...(periodType === PeriodType.Total && {chartDate: {...dates, totalDate: formatYearRange(records)}}),
    };
  };
  // Clears the chart in the same update that sets the loading flag, so values of the previous date
  // are not shown under the new one. If the request then brings no data, the chart stays empty.
  yield* put({type: UPDATE_DEVICE, payload: {...buildChartState({}), [period.isLoading]: true}});
  try {
    const measurements = yield* withLoadingOverlay(isShowLoading, () => call(() => period.request(payload)));
    // An empty list passes this test and is drawn as a period without values. Only a missing
    // answer skips the update.
    if (measurements.series ?? measurements.records)
      yield* put({type: UPDATE_DEVICE, payload: buildChartState(measurements)});
  } finally {
    // Placed in finally so that the flag is also reset when the request throws or the saga is
    // cancelled; otherwise the page would go on loading.
    yield* put({type: UPDATE_DEVICE, payload: {[period.isLoading]: false}});
  }
}

type WithShownParams = {showParams?: string[]};

/** Creates an effect handler that sends no request if no values are selected. */
const createHistoryHandler = <Query extends WithShownParams, Data>(
  request: (query: Query) => Promise<RequestResult<Data>>,
) => {
  // Created once for each handler, not for each action.
  const load = createRequestHandler(request);
  return function* (action: {type: string; payload: Query & WithCallback<Data | []>}) {
    // The overlay is off unless the caller asks for it. The value is put back into the payload
    // below, so the inner handler receives this default.
    const {showParams, goNextCallback, isShowLoading = false} = action.payload;
    // An empty or missing selection is answered at once with false and an empty list, so the
    // caller still gets its callback.
    if (showParams?.length) yield* load({...action, payload: {...action.payload, isShowLoading}});
    else goNextCallback?.(false, []);
  };
};

type StatisticsQuery = Parameters<typeof getDeviceStatisticsData>[0];

/**
 * Sends only the date parts that the query type uses. For year 2024 and month 5, MONTH sends both,
 * TOTAL sends neither, and other types send the year alone. A query without a type counts as
 * MONTH.
 */
export const requestDeviceStatisticsData = createHistoryHandler(
  ({
    queryType = DataQueryType.MONTH,
    year,
    month,
    ...query
  }: Partial<StatisticsQuery> & {deviceId: DeviceId}) =>
    getDeviceStatisticsData({
      ...query,
      queryType,
      month: queryType === DataQueryType.MONTH ? month : undefined,
      year: queryType === DataQueryType.TOTAL ? undefined : year,
    }),
);

type HistoryQuery = Omit<Parameters<typeof getDeviceHistoryData>[0], 'endDay'> & {endDay?: string};

/**
 * Without an endDay, the query covers the single day startDay.
 */
export const requestDeviceHistoryData = createHistoryHandler(({endDay, ...query}: HistoryQuery) =>
  getDeviceHistoryData({...query, endDay: endDay ?? query.startDay}),
);

/**
 * The month, year and total statistics share one handler. The queryType in the payload decides
 * what is loaded, not the type of the action.
 */
export const deviceHistoryEffects = {
  [REQUEST_DEVICE_PARAMS]: requestDeviceParams,
  [REQUEST_DEVICE_CHART_RECORD]: requestDeviceChartRecords,
  [REQUEST_DEVICE_MONTH_STATISTIC]: requestDeviceStatisticsData,
  [REQUEST_DEVICE_YEAR_STATISTIC]: requestDeviceStatisticsData,
  [REQUEST_DEVICE_TOTAL_STATISTIC]: requestDeviceStatisticsData,
  [REQUEST_ALERT_DEVICE_CHART]: requestDeviceHistoryData,
};
