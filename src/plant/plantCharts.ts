/** The charts of a plant, and where the store keeps the series and the dates that are chosen for them. */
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
import {dateInZone} from '@/charts/period/dateInZone';
import {baseDate, dateName, type PeriodDates} from '@/charts/period/periodDates';
import {PeriodType, type Period} from '@/foundation/enums/periodType';
import type {TempUnitItem} from '@/foundation/units/temperature';
import type {CalendarDay} from '@/foundation/units/zoneDays';
import type {PlantDetailState, PlantValues} from '@/store/records/plantDetailRecord';

type GridType = string | null | undefined;

/** The chart of the plant, and in the personal view that of its battery. */
export type ChartKind = 'chart' | 'batteryChart';

/** Plants have no charts of weeks. */
export type ChartPeriod = Exclude<Period, typeof PeriodType.Week>;

const periodNames = {
  [PeriodType.Day]: 'Day',
  [PeriodType.Month]: 'Month',
  [PeriodType.Year]: 'Year',
  [PeriodType.Total]: 'Total',
} as const satisfies Record<ChartPeriod, string>;

export const hasCharts = (period: Period): period is ChartPeriod => period in periodNames;

export const seriesField = <Kind extends ChartKind>(kind: Kind, period: ChartPeriod) =>
  `${kind}${periodNames[period]}ParameterList` as const;

/** The series on offer when a plant is opened, the chosen ones in the colours that the legend shows. */
export function plantSeries(gridType: GridType) {
  const lists = {
    chartDayParameterList: listPlantDayParameterType(gridType),
    chartMonthParameterList: listPlantMonthParameterType(gridType),
    chartYearParameterList: listPlantYearParameterType(gridType),
    chartTotalParameterList: listPlantTotalParameterType(gridType),
  };
  Object.values(lists).forEach(getParameterList);
  return lists;
}

export const batterySeries = (gridType: GridType) => ({
  batteryChartDayParameterList: listPlantBatteryParameterType(gridType, PeriodType.Day),
  batteryChartMonthParameterList: listPlantBatteryParameterType(gridType, PeriodType.Month),
  batteryChartYearParameterList: listPlantBatteryParameterType(gridType, PeriodType.Year),
  batteryChartTotalParameterList: listPlantBatteryParameterType(gridType, PeriodType.Total),
});

/** For builders that choose the list of the period themselves. */
export const inEveryPeriod = (series: ChartParameter[]) => ({
  dayParameterList: series,
  monthParameterList: series,
  yearParameterList: series,
  totalParameterList: series,
});

/** Another choice of series needs no new request. */
export const drawChart = (
  originChartData: OriginChartData | null | undefined,
  series: ChartParameter[],
  periodType: Period,
  tempUnit: TempUnitItem,
): ChartData =>
  getSelectedParameterChartData({
    ...inEveryPeriod(series),
    originChartData,
    periodType,
    name: String(periodType),
    tempUnit,
  });

/** A swipe over the battery turns to its other page, and reads no chart. */
export const drawBatteryChart: typeof drawChart = (...chart) => ({...drawChart(...chart), xScalable: false});

const datedPeriods = [PeriodType.Day, PeriodType.Month, PeriodType.Year] as const;

/** The chosen date, for the fields of the store that remember one for each period. The first one counts for all. */
export function chosenDates(
  kind: 'chart' | 'analysis',
  plant: PlantDetailState,
  period: Period,
  date: Date,
): PlantValues {
  const fields = datedPeriods.map(dated => ({dated, field: `${kind}${periodNames[dated]}Date` as const}));
  const isFirst = fields.some(({field}) => !plant[field]);
  return Object.fromEntries(
    fields.filter(({dated}) => isFirst || dated === period).map(({field}) => [field, date]),
  );
}

/** Charts of plants without a time zone show the clocks of the service. */
export const zoneOfCharts = (timezone: string | null | undefined): string => timezone || 'PRC';

/** What the date bar of the charts depends on. */
export const dateFields = [
  'timezone',
  'maxDate',
  'chartDayDate',
  'chartMonthDate',
  'chartYearDate',
  'chartTotalDate',
] as const satisfies (keyof PlantDetailState)[];

/** There is no date before the latest one is known. */
export const chartDatesOf = (plant: Pick<PlantDetailState, (typeof dateFields)[number]>): PeriodDates => ({
  dayDate: plant.chartDayDate,
  monthDate: plant.chartMonthDate,
  yearDate: plant.chartYearDate,
  totalDate: plant.chartTotalDate,
  maxDate: plant.maxDate && dateInZone(plant.maxDate, zoneOfCharts(plant.timezone)),
});

/** The period of the chart that is seen, also while the chosen one is on its way. */
export const drawnPeriodOf = ({
  chartData,
  chartPeriodType,
}: Pick<PlantDetailState, 'chartData' | 'chartPeriodType'>): Period =>
  chartData.periodType ?? chartPeriodType;

/**
 * Names the plant, the day and the series of the chosen chart. A chart that was made of something else does not fit.
 * There is nothing to ask for until the record of the plant and its latest day are known.
 */
export function chartQuestionOf(plant: PlantDetailState): string | undefined {
  const {plantId, timezone, chartPeriodType: period} = plant;
  const date = baseDate(period, chartDatesOf(plant));
  const series = hasCharts(period) ? plant[seriesField('chart', period)] : null;
  if (!date || !series) return undefined;
  return [plantId, timezone, period, dateName(period, date), ...series.map(({key}) => key)].join(' ');
}

/** Names the period that an analysis belongs to. */
export const analysisNameOf = (period: Period, {year, month, day}: CalendarDay): string =>
  `${period} ${year}-${month}-${day}`;
