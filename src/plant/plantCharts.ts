/**
 * Helpers for the charts of the open plant: their series, dates and time zone, as the `plantDetail` slice stores them.
 */
import type {ChartData, ChartParameter, OriginChartData} from '@/charts/data/chartData';
import {getSelectedParameterChartData} from '@/charts/data/getSelectedParameterChartData';
import {
  listPlantBatteryParameterType,
  listPlantDayParameterType,
  listPlantMonthParameterType,
  listPlantTotalParameterType,
  listPlantYearParameterType,
} from '@/charts/data/plantParameters';
import {getParameterList} from '@/charts/data/processChartData';
import {getDateInZone} from '@/charts/period/getDateInZone';
import {formatPeriodDate, getSelectedDate, type PeriodDates} from '@/charts/period/periodDates';
import {type Period, PeriodType} from '@/foundation/enums/periodType';
import type {TempUnitItem} from '@/foundation/units/temperature';
import type {CalendarDay} from '@/foundation/units/zoneDays';
import type {PlantDetailState, PlantDetailUpdate} from '@/store/records/plantDetailRecord';

type GridType = string | null | undefined;

/** The power and energy chart, and the battery chart, which only the personal view shows. */
export type ChartKind = 'chart' | 'batteryChart';

/** The periods for which plants have charts. The service has no weekly data of plants. */
export type ChartPeriod = Exclude<Period, typeof PeriodType.Week>;

const periodNames = {
  [PeriodType.Day]: 'Day',
  [PeriodType.Month]: 'Month',
  [PeriodType.Year]: 'Year',
  [PeriodType.Total]: 'Total',
} as const satisfies Record<ChartPeriod, string>;

export const isChartPeriod = (period: Period): period is ChartPeriod => period in periodNames;

export const getSeriesFieldName = <Kind extends ChartKind>(kind: Kind, period: ChartPeriod) =>
  `${kind}${periodNames[period]}ParameterList` as const;

/** Returns the default series of each period, and sets the colours of the selected ones. */
export function createDefaultSeries(gridType: GridType) {
  const lists = {
    chartDayParameterList: listPlantDayParameterType(gridType),
    chartMonthParameterList: listPlantMonthParameterType(gridType),
    chartYearParameterList: listPlantYearParameterType(gridType),
    chartTotalParameterList: listPlantTotalParameterType(gridType),
  };
  Object.values(lists).forEach(getParameterList);
  return lists;
}

export const createDefaultBatterySeries = (gridType: GridType) => ({
  batteryChartDayParameterList: listPlantBatteryParameterType(gridType, PeriodType.Day),
  batteryChartMonthParameterList: listPlantBatteryParameterType(gridType, PeriodType.Month),
  batteryChartYearParameterList: listPlantBatteryParameterType(gridType, PeriodType.Year),
  batteryChartTotalParameterList: listPlantBatteryParameterType(gridType, PeriodType.Total),
});

/** Returns the same series for every period. The functions that build charts read only the list of their period. */
export const copySeriesToAllPeriods = (series: ChartParameter[]) => ({
  dayParameterList: series,
  monthParameterList: series,
  yearParameterList: series,
  totalParameterList: series,
});

/** Builds a chart from loaded data, so that selecting other series needs no request. */
export const buildPlantChart = (
  originChartData: OriginChartData | null | undefined,
  series: ChartParameter[],
  periodType: Period,
  tempUnit: TempUnitItem,
): ChartData =>
  getSelectedParameterChartData({
    ...copySeriesToAllPeriods(series),
    originChartData,
    periodType,
    name: String(periodType),
    tempUnit,
  });

/** Like `buildPlantChart`, but swipes on this chart switch the page of its card instead of selecting values. */
export const buildBatteryChart: typeof buildPlantChart = (...chart) => ({
  ...buildPlantChart(...chart),
  xScalable: false,
});

const datedPeriods = [PeriodType.Day, PeriodType.Month, PeriodType.Year] as const;

/** Returns the update that selects a date for a period. The first selected date applies to all periods. */
export function createSelectedDateFields(
  kind: 'chart' | 'analysis',
  plant: PlantDetailState,
  period: Period,
  date: Date,
): PlantDetailUpdate {
  const fields = datedPeriods.map(dated => ({dated, field: `${kind}${periodNames[dated]}Date` as const}));
  const isFirst = fields.some(({field}) => !plant[field]);
  return Object.fromEntries(
    fields.filter(({dated}) => isFirst || dated === period).map(({field}) => [field, date]),
  );
}

/** Returns the time zone of the charts. For plants without one, this is the time zone of the service, China. */
export const getChartTimeZone = (timezone: string | null | undefined): string => timezone || 'PRC';

/** The fields that `getChartDates` needs. */
export const chartDateFields = [
  'timezone',
  'maxDate',
  'chartDayDate',
  'chartMonthDate',
  'chartYearDate',
  'chartTotalDate',
] as const satisfies (keyof PlantDetailState)[];

/** Returns the selected date of each period. No date can be selected until `maxDate`, the latest one, is loaded. */
export const getChartDates = (
  plant: Pick<PlantDetailState, (typeof chartDateFields)[number]>,
): PeriodDates => ({
  dayDate: plant.chartDayDate,
  monthDate: plant.chartMonthDate,
  yearDate: plant.chartYearDate,
  totalDate: plant.chartTotalDate,
  maxDate: plant.maxDate && getDateInZone(plant.maxDate, getChartTimeZone(plant.timezone)),
});

/** Returns the period of the visible chart. It differs from the selected one while that chart is loading. */
export const getVisibleChartPeriod = ({
  chartData,
  chartPeriodType,
}: Pick<PlantDetailState, 'chartData' | 'chartPeriodType'>): Period =>
  chartData.periodType ?? chartPeriodType;

/**
 * Returns a key for the selected plant, period, date and series. A chart that was loaded for another key is outdated.
 * Undefined until the plant and the time of its latest data are loaded.
 */
export function getChartKey(plant: PlantDetailState): string | undefined {
  const {plantId, timezone, chartPeriodType: period} = plant;
  const date = getSelectedDate(period, getChartDates(plant));
  const series = isChartPeriod(period) ? plant[getSeriesFieldName('chart', period)] : null;
  if (!date || !series) return undefined;
  return [plantId, timezone, period, formatPeriodDate(period, date), ...series.map(({key}) => key)].join(' ');
}

/** Returns a key for the period of an energy analysis, such as "0 2024-5-1" for a day. */
export const getAnalysisKey = (period: Period, {year, month, day}: CalendarDay): string =>
  `${period} ${year}-${month}-${day}`;
