/**
 * Effect handlers for the header chart of a plant, which has a row of totals above its series. They load it for a day,
 * a month, a year or all years.
 */
import {PeriodType} from '@/foundation/enums/periodType';
import {TempUnit} from '@/foundation/units/temperature';
import {type CalendarDay, getDayInZone} from '@/foundation/units/zoneDays';
import {getPowerHistoryRequest, getTotalPeriodYears} from '@/plant/effects/historyRequests';
import {loadRealTimeData} from '@/plant/effects/loadRealTimeData';
import {requestData} from '@/plant/effects/openPlantHelpers';
import type {Action} from '@/store/action';
import {
  REQUEST_PLANT_DETAIL_CHART,
  REQUEST_PLANT_DETAIL_CHART_MONTH,
  REQUEST_PLANT_DETAIL_CHART_TOTAL,
  REQUEST_PLANT_DETAIL_CHART_YEAR,
} from '@/store/actionTypes';
import {put, select} from '@/store/effects/saga';
import type {TotalsFromDevices} from '@/store/records/plantEnergy';
import type {HeaderChartSeries, PlantHeaderChart} from '@/store/records/plantHeaderChart';
import {getHeaderChartConfig, type HeaderChartPeriod} from './headerCharts';

type HeaderChartRequest = CalendarDay & {
  /** The name of the period, which is stored with the chart, such as "day". */
  type: string;
  isHome: boolean;
  gridInterconnectionType?: string;
  /**
   * Used for a day alone; the other periods build their date from the numbers.
   */
  date?: Date;
  /**
   * This, `timezone` and `maxDate` replace the values of the stored plant when given.
   */
  dataSource?: TotalsFromDevices;
  timezone?: string;
  maxDate?: Date;
  /**
   * Runs after the loaded chart has been stored, not when the handler stops early.
   */
  onCallBack?: () => void;
};

/**
 * `field` is the property of the chart that holds the chosen date, so each period writes its own.
 */
const periods = {
  day: {periodType: PeriodType.Day, field: 'periodDay'},
  month: {periodType: PeriodType.Month, field: 'periodMonth'},
  year: {periodType: PeriodType.Year, field: 'periodYear'},
  total: {periodType: PeriodType.Total, field: 'periodTotal'},
} as const;

const isTemperature = (type: string) => type.startsWith('temperature');

/** Selects the series that were selected in the previous chart. */
const keepSelection = (series: HeaderChartSeries[], before: HeaderChartSeries[]) =>
  series.map(entry => {
    // Temperature series match each other whatever their unit, so "temperature" keeps its
    // selection when it comes back as "temperature_F".
    const same = before.find(
      ({type}) => type === entry.type || (isTemperature(type) && isTemperature(entry.type)),
    );
    // A series that the previous chart lacked keeps its own default.
    return same ? {...entry, isSelected: same.isSelected} : entry;
  });

const createHeaderChartHandler = (period: HeaderChartPeriod) =>
  function* ({payload}: Action<HeaderChartRequest>) {
    const {type, year, month, day, isHome, gridInterconnectionType, date, onCallBack} = payload;
    const {plantDetail: plant, mine} = yield* select(state => state);
    // `before` must be read ahead of the first put, which empties the stored chart; afterwards
    // there would be no selection left to keep.
    const {plantId, chart: before} = plant;
    if (!plantId) return;
    const {periodType, field} = periods[period];
    // Months count from 1 in the request but from 0 in Date, so May is 5 - 1 = 4.
    const today = (period === 'day' && date) || new Date(year, month - 1, day);
    const chosen: Partial<PlantHeaderChart> = {isHome, type, [field]: {year, month, day, today}};
    // Stores the chosen date and clears the old series at once, so the previous period does not
    // stay visible under the new date. If the request then fails, the chart remains empty.
    yield* put({
      type: 'plantDetailCharts',
      plantId,
      payload: {...chosen, chartHeaderList: [], data: [], originData: []},
    });

    const {dataSource = plant.realTimePowerView, timezone = plant.timezone} = payload;
    const latest = payload.maxDate ?? plant.maxDate ?? new Date();
    // The newest day also refreshes the live values, and this finishes before the history is
    // requested.
    if (period === 'day' && isLatestDay(payload, latest, timezone)) {
      yield* loadRealTimeData({plantId, dataSource, timezone});
    }
    const {startYear, endYear} = getTotalPeriodYears(timezone);
    const history = yield* requestData(() =>
      getPowerHistoryRequest(
        gridInterconnectionType,
        periodType,
      )({systemId: plantId, year, month, day, startYear, endYear: year}),
    );
    const content = history && getHeaderChartConfig(period, gridInterconnectionType, isHome);
    // Stops if the history did not load or there is no chart for this kind of plant.
    if (!content) return;

    // Day temperatures get a type of their own for Fahrenheit; other series pass through
    // unchanged.
    const originData = content.series.map(entry =>
      period === 'day' && isTemperature(entry.type) && mine.tempUnit.key === TempUnit.F.key
        ? {...entry, type: 'temperature_F'}
        : entry,
    );
    // The selection survives a move within one kind of period, such as from one day to the next.
    // From "day" to "month" the defaults apply, as they do for the total.
    const isSamePeriod = period !== 'total' && before.type === type;
    yield* put({
      type: 'plantDetailCharts',
      plantId,
      payload: {
        ...chosen,
        chartHeaderList: content.figures.map(figure => ({
          ...figure,
          value: history.statistics?.[figure.type],
        })),
        data: isSamePeriod ? keepSelection(originData, before.data) : originData,
        originData,
        ...(period === 'total' && {minYear: endYear, maxYear: endYear}),
      },
    });
    onCallBack?.();
  };

/**
 * Compares calendar days in the zone of the plant, not of the phone: 20:00 UTC on 1 May is already
 * 2 May in Tokyo. getDayInZone gets seconds, hence the division of the milliseconds.
 */
function isLatestDay({year, month, day}: CalendarDay, maxDate: Date, timezone: string | null): boolean {
  const latest = getDayInZone(maxDate.getTime() / 1000, timezone);
  return latest.year === year && latest.month === month && latest.day === day;
}

export const getPowerChartData = createHeaderChartHandler('day');
export const getPowerMonthChartData = createHeaderChartHandler('month');
export const getPowerYearChartData = createHeaderChartHandler('year');
export const getPowerTotalChartData = createHeaderChartHandler('total');

/** Changes which series of the chart are selected. */
export function* getChartReload({payload}: Action<{data: HeaderChartSeries[]; onCallBack?: () => void}>) {
  const {plantId, chart} = yield* select(state => state.plantDetail);
  if (!plantId) return;
  // `data` stands after the spread and replaces the stored series, while `originData` keeps them
  // as they were loaded.
  yield* put({type: 'plantDetailCharts', plantId, payload: {...chart, data: payload.data}});
  payload.onCallBack?.();
}

/**
 * Maps each action type to its handler. The four loading actions share one implementation and
 * differ in their period.
 */
export const headerChartEffects = {
  [REQUEST_PLANT_DETAIL_CHART]: getPowerChartData,
  [REQUEST_PLANT_DETAIL_CHART_MONTH]: getPowerMonthChartData,
  [REQUEST_PLANT_DETAIL_CHART_YEAR]: getPowerYearChartData,
  [REQUEST_PLANT_DETAIL_CHART_TOTAL]: getPowerTotalChartData,
  'EFFECT/PLANT_DETAIL_CHART_RELOAD': getChartReload,
};
