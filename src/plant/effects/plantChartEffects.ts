/** Effect handlers that load the charts of the open plant, and show or hide their series. */
import {buildPlantOriginChartData} from '@/charts/data/buildPlantOriginChartData';
import {buildStateOfChargeChart} from '@/charts/data/buildStateOfChargeChart';
import type {WeatherRecord} from '@/charts/data/buildWeatherSeries';
import type {ChartParameter} from '@/charts/data/chartData';
import {listPlantBatteryParameterType} from '@/charts/data/plantParameters';
import {buildPlantChartStatisticsDataList} from '@/charts/data/plantStatistics';
import {getSelectedDate} from '@/charts/period/periodDates';
import {withTimeout} from '@/common/effects/optionalData';
import {getData} from '@/common/effects/results';
import {getWeatherRecord4Day, getWeatherRecord4Month} from '@/common/services/weatherService';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {PeriodType, type Period} from '@/foundation/enums/periodType';
import {
  getChartDates,
  getChartKey,
  createSelectedDateFields,
  buildBatteryChart,
  buildPlantChart,
  isChartPeriod,
  copySeriesToAllPeriods,
  getSeriesFieldName,
  getChartTimeZone,
  type ChartKind,
  type ChartPeriod,
} from '@/plant/plantCharts';
import type {PlantHistoryResponse} from '@/plant/services/historyService';
import type {Action} from '@/store/action';
import {
  REQUEST_PLANT_CHART_DATA,
  REQUEST_PLANT_DETAIL_DATA,
  REQUEST_PLANT_SHARE_CHART_DATA,
  SET_PLANT_BATTERY_CHART_PARAMETER,
  SET_PLANT_CHART_PARAMETER,
} from '@/store/actionTypes';
import {cancelOn} from '@/store/effects/cancelOn';
import {call, put, select, type SagaGenerator} from '@/store/effects/saga';
import type {PlantDetailState, PlantDetailUpdate} from '@/store/records/plantDetailRecord';
import type {PlantId} from '@/store/records/plantListRecord';
import type {RootState} from '@/store/rootReducer';
import {buildPlantHistoryParams, hasBattery, getPowerHistoryRequest} from './historyRequests';
import {requestData, updateOpenPlant} from './openPlantHelpers';

/**
 * `date` is a calendar day at the plant, and its time is ignored. Without `date` or `periodType`, the current selection
 * is used.
 */
type ChartRequest = {plantId: PlantId; date?: Date; periodType?: Period};

type HistoryParams = ReturnType<typeof buildPlantHistoryParams>;

/** Selects a period and a date, and loads their chart. The previous chart stays visible until the new one is loaded. */
export function* getPlantChart({payload}: Action<ChartRequest>): SagaGenerator<void> {
  const {plantId} = payload;
  const previous = yield* select(state => state.plantDetail);
  const period = payload.periodType ?? previous.chartPeriodType;
  if (!isChartPeriod(period)) return;

  yield* updateOpenPlant(plantId, {chartPeriodType: period});
  const dates = getChartDates(previous);
  const date = dates.maxDate && (payload.date ?? getSelectedDate(period, dates));
  if (!date) {
    // The date of the latest data is still unknown. The plant is still loading, and its chart follows automatically.
    // Load the plant again only if that has failed.
    if (previous.hasRecordFailed) yield* put({type: REQUEST_PLANT_DETAIL_DATA, payload: {plantId}});
    return;
  }
  yield* updateOpenPlant(plantId, createSelectedDateFields('chart', previous, period, date));
  const plant = yield* select(state => state.plantDetail);
  const question = getChartKey(plant);
  if (!question) return;

  yield* updateOpenPlant(plantId, {chartSource: {question, state: 'awaited'}});
  const params = buildPlantHistoryParams(date, getChartTimeZone(plant.timezone));
  const history = getPowerHistoryRequest(
    plant.powerSystemType,
    period,
  )({systemId: plantId, ...params}).then(getData);
  const weather = getWeather(plant, period, params);
  // The chart waits for the weather only if it shows the weather, and not longer than the timeout.
  const weatherBeforeTimeout = isWeatherShown(plant, period)
    ? withTimeout(weather)
    : Promise.race([weather, history.then(() => undefined)]);
  const [response, initialWeather] = yield* call(() => Promise.all([history, weatherBeforeTimeout]));
  const storeCharts = function* (weatherData: WeatherRecord[] | undefined, isLate = false) {
    const current = yield* select(state => state);
    const {chartData, ...charts} = buildCharts(current, period, params, response, weatherData);
    // If the chart does not show the weather, late weather data do not change it. Replacing it anyway would deselect
    // the point whose values the user is reading.
    const isChanged = !isLate || isWeatherShown(current.plantDetail, period);
    yield* updateOpenPlant(plantId, {
      ...charts,
      ...(isChanged && {chartData}),
      chartSource: {question, state: !response ? 'failed' : weatherData ? 'whole' : 'incomplete'},
    });
  };
  yield* storeCharts(initialWeather);
  const lateWeather = initialWeather ? undefined : yield* call(() => weather);
  if (lateWeather) yield* storeCharts(lateWeather, true);
}

const isWeatherShown = (plant: PlantDetailState, period: ChartPeriod) =>
  plant[getSeriesFieldName('chart', period)]?.some(
    ({isWeather, isSelected, enableInView}) => isWeather && isSelected && enableInView,
  );

const weatherRequests = {[PeriodType.Day]: getWeatherRecord4Day, [PeriodType.Month]: getWeatherRecord4Month};

/**
 * Loads the weather of the period. Returns an empty list if the chart cannot show it, and undefined after a failure.
 */
async function getWeather(
  plant: PlantDetailState,
  period: ChartPeriod,
  {year, month, day}: HistoryParams,
): Promise<WeatherRecord[] | undefined> {
  const {regionNationId, regionLevel1, regionLevel2} = plant;
  const hasWeatherSeries = plant[getSeriesFieldName('chart', period)]?.some(({isWeather}) => isWeather);
  const hasWeatherRecords = period === PeriodType.Day || period === PeriodType.Month;
  if (!hasWeatherSeries || !hasWeatherRecords || !regionNationId) return [];
  const region = {
    regionNationId,
    regionLevel1: regionLevel1 ?? undefined,
    regionLevel2: regionLevel2 ?? undefined,
  };
  return getData(await weatherRequests[period]({...region, year, month, day}));
}

/** Builds the charts of a period from the response. Without a response, they are empty. */
function buildCharts(
  {plantDetail: plant, mine: {tempUnit}, permissionInfo}: RootState,
  periodType: ChartPeriod,
  {year, month, zeroClock}: HistoryParams,
  response: PlantHistoryResponse | undefined,
  weatherData: WeatherRecord[] | undefined,
): PlantDetailUpdate {
  const timezone = getChartTimeZone(plant.timezone);
  const buildHistory = (series: ChartParameter[]) =>
    buildPlantOriginChartData({
      ...copySeriesToAllPeriods(series),
      periodType,
      chartDataList: response?.records,
      weatherData,
      zeroClock,
      year,
      month,
      tempUnit,
      timezone,
    });

  const series = plant[getSeriesFieldName('chart', periodType)] ?? [];
  const {chartData: originChartData, minYear, maxYear} = buildHistory(series)!;
  const charts = {
    chartStatisticsDataList: buildPlantChartStatisticsDataList({
      statisticData: response?.statistics,
      periodType,
      maxDate: plant.maxDate,
      timezone,
    }),
    originChartData,
    ...(periodType === PeriodType.Total && {chartTotalDate: `${minYear} - ${maxYear}`}),
    chartData: buildPlantChart(originChartData, series, periodType, tempUnit),
  };
  if (checkAccountIsBusiness(permissionInfo.accountType) || !hasBattery(plant.powerSystemType)) return charts;

  const stored = plant[getSeriesFieldName('batteryChart', periodType)];
  const batterySeries = stored?.length
    ? stored
    : listPlantBatteryParameterType(plant.powerSystemType, periodType);
  const {chartData: batteryOriginChartData} = buildHistory(batterySeries)!;
  return {
    ...charts,
    batteryOriginChartData,
    batteryChartData: buildBatteryChart(batteryOriginChartData, batterySeries, periodType, tempUnit),
    batterySOCChartData:
      periodType === PeriodType.Day
        ? buildStateOfChargeChart(batteryOriginChartData, zeroClock, timezone)
        : {},
  };
}

/** Loads the chart of the share card, which always shows a single day. */
export function* getPlantShareChart({payload: {plantId, date}}: Action<{plantId: PlantId; date: Date}>) {
  const {timezone: zone, powerSystemType} = yield* select(state => state.plantDetail);
  const timezone = getChartTimeZone(zone);
  const params = buildPlantHistoryParams(date, timezone);
  const response = yield* requestData(() =>
    getPowerHistoryRequest(powerSystemType, PeriodType.Day)({systemId: plantId, ...params}),
  );
  const {plantDetail, mine} = yield* select(state => state);
  const series = plantDetail.chartDayParameterList ?? [];
  const history = buildPlantOriginChartData({
    dayParameterList: series,
    periodType: PeriodType.Day,
    chartDataList: response?.records,
    zeroClock: params.zeroClock,
    timezone,
  });
  const chartShareData = buildPlantChart(history?.chartData, series, PeriodType.Day, mine.tempUnit);
  yield* updateOpenPlant(plantId, {chartShareData});
}

type SeriesSelection = {parameterList: ChartParameter[]; periodType: Period};

const barPeriods = [PeriodType.Month, PeriodType.Year, PeriodType.Total] as const;

/**
 * Creates a handler that shows and hides the series of a chart. The organisation view has a selection for each period.
 * In the personal view, months, years and the total share one selection.
 */
const createSeriesHandler = (kind: ChartKind) =>
  function* ({payload: {parameterList, periodType}}: Action<SeriesSelection>) {
    const {plantDetail: plant, mine, permissionInfo} = yield* select(state => state);
    if (!isChartPeriod(periodType) || !plant.plantId) return;
    const history = kind === 'chart' ? plant.originChartData : plant.batteryOriginChartData;
    const appliesToAllBarCharts =
      !checkAccountIsBusiness(permissionInfo.accountType) && periodType !== PeriodType.Day;
    const visibleKeys = new Set(parameterList.filter(({enableInView}) => enableInView).map(({key}) => key));
    const lists = appliesToAllBarCharts
      ? barPeriods.map(period => {
          const field = getSeriesFieldName(kind, period);
          return [
            field,
            plant[field]?.map(series => ({...series, enableInView: visibleKeys.has(series.key)})),
          ];
        })
      : [[getSeriesFieldName(kind, periodType), parameterList]];
    const buildChart = kind === 'chart' ? buildPlantChart : buildBatteryChart;
    yield* updateOpenPlant(plant.plantId, {
      ...Object.fromEntries(lists),
      [`${kind}Data`]: buildChart(history, parameterList, periodType, mine.tempUnit),
    });
  };

export const updatePlantChartParameterList = createSeriesHandler('chart');
export const updatePlantBatteryChartParameterList = createSeriesHandler('batteryChart');

export const plantChartEffects = {
  [REQUEST_PLANT_CHART_DATA]: cancelOn('resetPlantDetail', getPlantChart),
  [REQUEST_PLANT_SHARE_CHART_DATA]: getPlantShareChart,
  [SET_PLANT_CHART_PARAMETER]: updatePlantChartParameterList,
  [SET_PLANT_BATTERY_CHART_PARAMETER]: updatePlantBatteryChartParameterList,
};
