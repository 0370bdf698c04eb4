/** The charts of the open plant: its history by day, month, year or in all, and the series that are shown of it. */
import {buildPlantOriginChartData} from '@/charts/data/buildPlantOriginChartData';
import {buildStateOfChargeChart} from '@/charts/data/buildStateOfChargeChart';
import type {ChartParameter} from '@/charts/data/chartData';
import {listPlantBatteryParameterType} from '@/charts/data/plantParameters';
import {buildPlantChartStatisticsDataList} from '@/charts/data/plantStatistics';
import type {WeatherRecord} from '@/charts/data/weather';
import {baseDate} from '@/charts/period/periodDates';
import {dataOf} from '@/common/effects/answer';
import {inGoodTime} from '@/common/effects/patience';
import {getWeatherRecord4Day, getWeatherRecord4Month} from '@/common/services/weatherService';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {PeriodType, type Period} from '@/foundation/enums/periodType';
import {
  chartDatesOf,
  chartQuestionOf,
  chosenDates,
  drawBatteryChart,
  drawChart,
  hasCharts,
  inEveryPeriod,
  seriesField,
  zoneOfCharts,
  type ChartKind,
  type ChartPeriod,
} from '@/plant/plantCharts';
import type {PlantHistoryAnswer} from '@/plant/services/historyService';
import type {Action} from '@/store/action';
import {
  REQUEST_PLANT_CHART_DATA,
  REQUEST_PLANT_DETAIL_DATA,
  REQUEST_PLANT_SHARE_CHART_DATA,
  SET_PLANT_BATTERY_CHART_PARAMETER,
  SET_PLANT_CHART_PARAMETER,
} from '@/store/actionTypes';
import {call, put, select, type SagaGenerator} from '@/store/effects/saga';
import {until} from '@/store/effects/until';
import type {PlantDetailState, PlantValues} from '@/store/records/plantDetailRecord';
import type {PlantId} from '@/store/records/plantListRecord';
import type {RootState} from '@/store/rootReducer';
import {askForPlant, updatePlant} from './openPlant';
import {buildPlantHistoryParams, hasBattery, powerRequest} from './plantHistory';

/**
 * `date` is a day of the phone's calendar that stands for the plant's day of the same name. Without period and date the
 * chart is meant that has been chosen before.
 */
type ChartRequest = {plantId: PlantId; date?: Date; periodType?: Period};

type HistoryParams = ReturnType<typeof buildPlantHistoryParams>;

/** The choice shows at once. The chart of before stays until the new one is there. */
export function* getPlantChart({payload}: Action<ChartRequest>): SagaGenerator<void> {
  const {plantId} = payload;
  const before = yield* select(state => state.plantDetail);
  const period = payload.periodType ?? before.chartPeriodType;
  if (!hasCharts(period)) return;

  yield* updatePlant(plantId, {chartPeriodType: period});
  const dates = chartDatesOf(before);
  const date = dates.maxDate && (payload.date ?? baseDate(period, dates));
  if (!date) {
    // The refresh that is under way asks for it as soon as it can.
    if (before.hasRecordFailed) yield* put({type: REQUEST_PLANT_DETAIL_DATA, payload: {plantId}});
    return;
  }
  yield* updatePlant(plantId, chosenDates('chart', before, period, date));
  const plant = yield* select(state => state.plantDetail);
  const question = chartQuestionOf(plant);
  if (!question) return;

  yield* updatePlant(plantId, {chartSource: {question, state: 'awaited'}});
  const params = buildPlantHistoryParams(date, zoneOfCharts(plant.timezone));
  const history = powerRequest(plant.powerSystemType, period)({systemId: plantId, ...params}).then(dataOf);
  const weather = getWeather(plant, period, params);
  const inTime = isWeatherShown(plant, period)
    ? inGoodTime(weather)
    : Promise.race([weather, history.then(() => undefined)]);
  const [answer, weatherInTime] = yield* call(() => Promise.all([history, inTime]));
  const show = function* (weatherData: WeatherRecord[] | undefined, isLate = false) {
    const current = yield* select(everything => everything);
    const {chartData, ...charts} = chartsOf(current, period, params, answer, weatherData);
    // Somebody may be reading the chart: it stays the same where late weather adds nothing to it.
    const isChanged = !isLate || isWeatherShown(current.plantDetail, period);
    yield* updatePlant(plantId, {
      ...charts,
      ...(isChanged && {chartData}),
      chartSource: {question, state: !answer ? 'failed' : weatherData ? 'whole' : 'incomplete'},
    });
  };
  yield* show(weatherInTime);
  const lateWeather = weatherInTime ? undefined : yield* call(() => weather);
  if (lateWeather) yield* show(lateWeather, true);
}

const isWeatherShown = (plant: PlantDetailState, period: ChartPeriod) =>
  plant[seriesField('chart', period)]?.some(
    ({isWeather, isSelected, enableInView}) => isWeather && isSelected && enableInView,
  );

const weatherRequests = {[PeriodType.Day]: getWeatherRecord4Day, [PeriodType.Month]: getWeatherRecord4Month};

/** For charts that can show it. Nothing after a failure. */
async function getWeather(
  plant: PlantDetailState,
  period: ChartPeriod,
  {year, month, day}: HistoryParams,
): Promise<WeatherRecord[] | undefined> {
  const {regionNationId, regionLevel1, regionLevel2} = plant;
  const isOffered = plant[seriesField('chart', period)]?.some(({isWeather}) => isWeather);
  const isKnown = period === PeriodType.Day || period === PeriodType.Month;
  if (!isOffered || !isKnown || !regionNationId) return [];
  const region = {
    regionNationId,
    regionLevel1: regionLevel1 ?? undefined,
    regionLevel2: regionLevel2 ?? undefined,
  };
  return dataOf(await weatherRequests[period]({...region, year, month, day}));
}

/** Without an answer the chart is empty. */
function chartsOf(
  {plantDetail: plant, mine: {tempUnit}, permissionInfo}: RootState,
  periodType: ChartPeriod,
  {year, month, zeroClock}: HistoryParams,
  answer: PlantHistoryAnswer | undefined,
  weatherData: WeatherRecord[] | undefined,
): PlantValues {
  const timezone = zoneOfCharts(plant.timezone);
  const historyOf = (series: ChartParameter[]) =>
    buildPlantOriginChartData({
      ...inEveryPeriod(series),
      periodType,
      chartDataList: answer?.records,
      weatherData,
      zeroClock,
      year,
      month,
      tempUnit,
      timezone,
    });

  const series = plant[seriesField('chart', periodType)] ?? [];
  const {chartData: originChartData, minYear, maxYear} = historyOf(series)!;
  const charts = {
    chartStatisticsDataList: buildPlantChartStatisticsDataList({
      statisticData: answer?.statistics,
      periodType,
      maxDate: plant.maxDate,
      timezone,
    }),
    originChartData,
    ...(periodType === PeriodType.Total && {chartTotalDate: `${minYear} - ${maxYear}`}),
    chartData: drawChart(originChartData, series, periodType, tempUnit),
  };
  if (checkAccountIsBusiness(permissionInfo.accountType) || !hasBattery(plant.powerSystemType)) return charts;

  const stored = plant[seriesField('batteryChart', periodType)];
  const batterySeries = stored?.length
    ? stored
    : listPlantBatteryParameterType(plant.powerSystemType, periodType);
  const {chartData: batteryOriginChartData} = historyOf(batterySeries)!;
  return {
    ...charts,
    batteryOriginChartData,
    batteryChartData: drawBatteryChart(batteryOriginChartData, batterySeries, periodType, tempUnit),
    batterySOCChartData:
      periodType === PeriodType.Day
        ? buildStateOfChargeChart(batteryOriginChartData, zeroClock, timezone)
        : {},
  };
}

/** The day as the picture shows it that users share. */
export function* getPlantShareChart({payload: {plantId, date}}: Action<{plantId: PlantId; date: Date}>) {
  const {timezone: zone, powerSystemType} = yield* select(state => state.plantDetail);
  const timezone = zoneOfCharts(zone);
  const params = buildPlantHistoryParams(date, timezone);
  const answer = yield* askForPlant(() =>
    powerRequest(powerSystemType, PeriodType.Day)({systemId: plantId, ...params}),
  );
  const {plantDetail, mine} = yield* select(state => state);
  const series = plantDetail.chartDayParameterList ?? [];
  const history = buildPlantOriginChartData({
    dayParameterList: series,
    periodType: PeriodType.Day,
    chartDataList: answer?.records,
    zeroClock: params.zeroClock,
    timezone,
  });
  const chartShareData = drawChart(history?.chartData, series, PeriodType.Day, mine.tempUnit);
  yield* updatePlant(plantId, {chartShareData});
}

type SeriesChoice = {parameterList: ChartParameter[]; periodType: Period};

const barPeriods = [PeriodType.Month, PeriodType.Year, PeriodType.Total] as const;

/** Owners hide a series in months, years and all years at once; a business chooses for each period. */
const chooseSeries = (kind: ChartKind) =>
  function* ({payload: {parameterList, periodType}}: Action<SeriesChoice>) {
    const {plantDetail: plant, mine, permissionInfo} = yield* select(state => state);
    if (!hasCharts(periodType) || !plant.plantId) return;
    const history = kind === 'chart' ? plant.originChartData : plant.batteryOriginChartData;
    const isForAll = !checkAccountIsBusiness(permissionInfo.accountType) && periodType !== PeriodType.Day;
    const shown = new Set(parameterList.filter(({enableInView}) => enableInView).map(({key}) => key));
    const lists = isForAll
      ? barPeriods.map(period => {
          const field = seriesField(kind, period);
          return [field, plant[field]?.map(series => ({...series, enableInView: shown.has(series.key)}))];
        })
      : [[seriesField(kind, periodType), parameterList]];
    const draw = kind === 'chart' ? drawChart : drawBatteryChart;
    yield* updatePlant(plant.plantId, {
      ...Object.fromEntries(lists),
      [`${kind}Data`]: draw(history, parameterList, periodType, mine.tempUnit),
    });
  };

export const updatePlantChartParameterList = chooseSeries('chart');
export const updatePlantBatteryChartParameterList = chooseSeries('batteryChart');

export const plantChartEffects = {
  [REQUEST_PLANT_CHART_DATA]: until('resetPlantDetail', getPlantChart),
  [REQUEST_PLANT_SHARE_CHART_DATA]: getPlantShareChart,
  [SET_PLANT_CHART_PARAMETER]: updatePlantChartParameterList,
  [SET_PLANT_BATTERY_CHART_PARAMETER]: updatePlantBatteryChartParameterList,
};
