import {type Period, PeriodType} from '@/foundation/enums/periodType';
import {formatInZone, getDayCountOfMonth, padToTwoDigits} from '@/foundation/units/dateTime';
import type {TempUnitItem} from '@/foundation/units/temperature';
import {getDayInZone} from '@/foundation/units/zoneDays';
import {buildWeatherSeries, type WeatherRecord} from './buildWeatherSeries';
import type {ChartParameter, ChartPoint, ChartTimeStamp, OriginChartData} from './chartData';
import {parseChartValue} from './chartValue';
import {createNumberSeries} from './createNumberSeries';

/** A history record from the service: its date or time, and the value of each parameter by the key of the parameter. */
export type HistoryRecord = Record<string, number | string | null | undefined>;

export type ParameterLists = {
  dayParameterList?: ChartParameter[] | null;
  monthParameterList?: ChartParameter[] | null;
  yearParameterList?: ChartParameter[] | null;
  totalParameterList?: ChartParameter[] | null;
};

export type PlantHistory = ParameterLists & {
  periodType: Period;
  chartDataList?: HistoryRecord[] | null;
  weatherData?: WeatherRecord[] | null;
  /** The start of the selected day in the time zone of the plant, in epoch seconds. */
  zeroClock?: number;
  year?: number | string;
  month?: number | string;
  tempUnit?: TempUnitItem;
  timezone?: string | null;
};

/** The first year in the chart of all years, unless there are older data. */
const FIRST_YEAR = 2020;

const listKeys: Partial<Record<Period, keyof ParameterLists>> = {
  [PeriodType.Day]: 'dayParameterList',
  [PeriodType.Month]: 'monthParameterList',
  [PeriodType.Year]: 'yearParameterList',
  [PeriodType.Total]: 'totalParameterList',
};

export function getPeriodParameters(lists: ParameterLists, periodType: Period): ChartParameter[] {
  const name = listKeys[periodType];
  return (name && lists[name]) ?? [];
}

/**
 * Converts the history and the weather of a plant into a series for each parameter. `minYear` and `maxYear` are the
 * first and the last year of the chart of all years. Returns undefined for a week, because plants have no weekly data.
 */
export function buildPlantOriginChartData(
  history: PlantHistory,
): {chartData: OriginChartData; maxYear?: number; minYear?: number} | undefined {
  switch (history.periodType) {
    case PeriodType.Day:
      return {chartData: {...buildDaySeries(history), ...buildDayWeather(history)}};
    case PeriodType.Month:
      return {...buildCalendarSeries(history, createMonthCalendar(history), buildMonthWeather(history))};
    case PeriodType.Year:
      return buildCalendarSeries(history, createYearCalendar(history));
    case PeriodType.Total:
      return buildCalendarSeries(history, totalCalendar);
  }
}

type PositionedRecord = {x: number; timeStamp: ChartTimeStamp; record: HistoryRecord};

/** Builds a series for each parameter that at least one record contains, except for the weather. */
function buildSeries(
  history: PlantHistory,
  positionedRecords: PositionedRecord[],
  toPoint: (value: HistoryRecord[string], x: number, timeStamp: ChartTimeStamp) => ChartPoint | undefined,
): OriginChartData {
  const keys = getPeriodParameters(history, history.periodType)
    .filter(({isWeather}) => !isWeather)
    .map(({key}) => key);
  const buildPoints = (key: string) =>
    positionedRecords.flatMap(({record, x, timeStamp}) =>
      key in record ? (toPoint(record[key], x, timeStamp) ?? []) : [],
    );
  const series = keys
    .filter(key => positionedRecords.some(({record}) => key in record))
    .map(key => [key, createNumberSeries(buildPoints(key))]);
  return Object.fromEntries(series) as OriginChartData;
}

const getRecords = ({chartDataList}: PlantHistory): HistoryRecord[] =>
  Array.isArray(chartDataList) ? chartDataList.filter(Boolean) : [];

/** Builds the curves of a day. Missing values leave a gap in a curve. */
function buildDaySeries(history: PlantHistory): OriginChartData {
  const {zeroClock = 0} = history;
  const positionedRecords = getRecords(history)
    .filter(({dateTime}) => Number(dateTime) >= zeroClock && dateTime)
    .map(record => ({
      x: Number(record.dateTime) - zeroClock,
      timeStamp: Number(record.dateTime),
      record,
    }));
  return buildSeries(history, positionedRecords, (value, x, timeStamp) => {
    const y = parseChartValue(value);
    return y === undefined ? undefined : {x, y, value: y, timeStamp};
  });
}

const buildDayWeather = ({weatherData, tempUnit, zeroClock = 0}: PlantHistory) =>
  buildWeatherSeries(weatherData, tempUnit, datetime => ({x: datetime - zeroClock, timeStamp: datetime}));

/** Builds the weather series of a month. The service only sends records of that month, so they need no filter. */
const buildMonthWeather = ({weatherData, tempUnit, timezone}: PlantHistory) =>
  buildWeatherSeries(weatherData, tempUnit, datetime => {
    const timeStamp = formatInZone(datetime, timezone, 'YYYY-MM-DD');
    return {x: Number(timeStamp.slice(8)), timeStamp};
  });

/** Determines to which bar a record belongs, in the chart of a month, a year or all years. */
type Calendar = {
  /**
   * Returns the number of the bar: the day, month or year of the record. Returns false for records of another month or
   * year.
   */
  getSlot: (record: HistoryRecord) => unknown;
  /**
   * The number of bars: the days of a month, or 12 months. Undefined in the chart of all years, where only years with
   * data have a bar.
   */
  slotCount?: number;
  formatDate: (x: number) => ChartPoint['timeStamp'];
};

function createMonthCalendar(history: PlantHistory): Calendar {
  const year = Number(history.year);
  const month = Number(history.month);
  return {
    getSlot: record => Number(record.year) === year && Number(record.month) === month && record.day,
    slotCount: getDayCountOfMonth(year, month),
    formatDate: day => `${year}-${padToTwoDigits(month)}-${padToTwoDigits(day)}`,
  };
}

function createYearCalendar(history: PlantHistory): Calendar {
  const year = Number(history.year);
  return {
    getSlot: record => Number(record.year) === year && record.month,
    slotCount: 12,
    formatDate: month => `${year}-${padToTwoDigits(month)}`,
  };
}

const totalCalendar: Calendar = {getSlot: ({year}) => year, formatDate: year => year};

function buildCalendarSeries(history: PlantHistory, calendar: Calendar, weather: OriginChartData = {}) {
  const {getSlot, slotCount = 0, formatDate} = calendar;
  const positionedRecords = getRecords(history)
    .map(record => ({x: Number(getSlot(record)), record}))
    .filter(({x}) => x > 0)
    .map(({x, record}) => ({x, timeStamp: formatDate(x), record}));
  const seriesWithGaps = buildSeries(history, positionedRecords, (value, x, timeStamp) => ({
    x,
    y: parseChartValue(value) ?? 0,
    value,
    timeStamp,
  }));
  const completeSeries = Object.entries(seriesWithGaps).map(([key, series]) => [
    key,
    {...series, datas: addEmptyBars(series.datas, slotCount, formatDate)},
  ]);
  const years = history.periodType === PeriodType.Total ? positionedRecords.map(({x}) => x) : [];
  return {
    chartData: {...Object.fromEntries(completeSeries), ...weather} as OriginChartData,
    maxYear: Math.max(getDayInZone(Date.now() / 1000, history.timezone).year, ...years),
    minYear: Math.min(FIRST_YEAR, ...years),
  };
}

/** Adds a bar with height 0 for each day or month without a point. */
export function addEmptyBars(
  points: ChartPoint[],
  slotCount: number,
  formatDate: Calendar['formatDate'],
): ChartPoint[] {
  if (points.length === slotCount) return points;
  const usedSlots = new Set(points.map(({x}) => x));
  const emptyPoints = Array.from({length: slotCount}, (_, index) => index + 1)
    .filter(x => !usedSlots.has(x))
    .map<ChartPoint>(x => ({x, y: 0, value: null, timeStamp: formatDate(x)}));
  return [...points, ...emptyPoints].sort((one, other) => one.x - other.x);
}
