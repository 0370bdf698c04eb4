/** Turns the history and the weather of a plant into one series of points for each parameter. */
import {PeriodType, type Period} from '@/foundation/enums/periodType';
import {getDayCountOfMonth, timeInZone, twoDigits} from '@/foundation/units/dateTime';
import type {TempUnitItem} from '@/foundation/units/temperature';
import {dayInZone} from '@/foundation/units/zoneDays';
import type {ChartParameter, ChartPoint, ChartTimeStamp, OriginChartData} from './chartData';
import {parseChartValue} from './chartValue';
import {numberSeries} from './numberSeries';
import {buildWeatherSeries, type WeatherRecord} from './weather';

/** The time fields of its period, and a value for the key of each series. */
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
  /** When the chosen day began in the plant's zone, in epoch seconds. */
  zeroClock?: number;
  year?: number | string;
  month?: number | string;
  tempUnit?: TempUnitItem;
  timezone?: string | null;
};

/** The first year that the total of a plant shows. */
const FIRST_YEAR = 2020;

const listNames: Partial<Record<Period, keyof ParameterLists>> = {
  [PeriodType.Day]: 'dayParameterList',
  [PeriodType.Month]: 'monthParameterList',
  [PeriodType.Year]: 'yearParameterList',
  [PeriodType.Total]: 'totalParameterList',
};

/** The parameters of the period shown. */
export function parametersOf(lists: ParameterLists, periodType: Period): ChartParameter[] {
  const name = listNames[periodType];
  return (name && lists[name]) ?? [];
}

export function buildPlantOriginChartData(
  history: PlantHistory,
): {chartData: OriginChartData; maxYear?: number; minYear?: number} | undefined {
  switch (history.periodType) {
    case PeriodType.Day:
      return {chartData: {...daySeries(history), ...dayWeather(history)}};
    case PeriodType.Month:
      return {...calendarSeries(history, monthCalendar(history), monthWeather(history))};
    case PeriodType.Year:
      return calendarSeries(history, yearCalendar(history));
    case PeriodType.Total:
      return calendarSeries(history, totalCalendar);
  }
}

type Placed = {x: number; timeStamp: ChartTimeStamp; record: HistoryRecord};

/** One series for each parameter that any of the records knows. */
function seriesOf(
  history: PlantHistory,
  placed: Placed[],
  toPoint: (value: HistoryRecord[string], x: number, timeStamp: ChartTimeStamp) => ChartPoint | undefined,
): OriginChartData {
  const keys = parametersOf(history, history.periodType)
    .filter(({isWeather}) => !isWeather)
    .map(({key}) => key);
  const pointsOf = (key: string) =>
    placed.flatMap(({record, x, timeStamp}) =>
      key in record ? (toPoint(record[key], x, timeStamp) ?? []) : [],
    );
  const series = keys
    .filter(key => placed.some(({record}) => key in record))
    .map(key => [key, numberSeries(pointsOf(key))]);
  return Object.fromEntries(series) as OriginChartData;
}

const recordsOf = ({chartDataList}: PlantHistory): HistoryRecord[] =>
  Array.isArray(chartDataList) ? chartDataList.filter(Boolean) : [];

/** A reading that is missing leaves a gap. */
function daySeries(history: PlantHistory): OriginChartData {
  const {zeroClock = 0} = history;
  const placed = recordsOf(history)
    .filter(({dateTime}) => Number(dateTime) >= zeroClock && dateTime)
    .map(record => ({
      x: Number(record.dateTime) - zeroClock,
      timeStamp: Number(record.dateTime),
      record,
    }));
  return seriesOf(history, placed, (value, x, timeStamp) => {
    const y = parseChartValue(value);
    return y === undefined ? undefined : {x, y, value: y, timeStamp};
  });
}

const dayWeather = ({weatherData, tempUnit, zeroClock = 0}: PlantHistory) =>
  buildWeatherSeries(weatherData, tempUnit, datetime => ({x: datetime - zeroClock, timeStamp: datetime}));

/** Every record counts: the service sends those of the chosen month alone. */
const monthWeather = ({weatherData, tempUnit, timezone}: PlantHistory) =>
  buildWeatherSeries(weatherData, tempUnit, datetime => {
    const timeStamp = timeInZone(datetime, timezone, 'YYYY-MM-DD');
    return {x: Number(timeStamp.slice(8)), timeStamp};
  });

/** The slots of a month, a year or all years. */
type Calendar = {
  /** Where a record belongs; nothing for one of another month or year. */
  slotOf: (record: HistoryRecord) => unknown;
  /** Absent where empty slots are not shown. */
  slotCount?: number;
  stampOf: (x: number) => ChartPoint['timeStamp'];
};

function monthCalendar(history: PlantHistory): Calendar {
  const year = Number(history.year);
  const month = Number(history.month);
  return {
    slotOf: record => Number(record.year) === year && Number(record.month) === month && record.day,
    slotCount: getDayCountOfMonth(year, month),
    stampOf: day => `${year}-${twoDigits(month)}-${twoDigits(day)}`,
  };
}

function yearCalendar(history: PlantHistory): Calendar {
  const year = Number(history.year);
  return {
    slotOf: record => Number(record.year) === year && record.month,
    slotCount: 12,
    stampOf: month => `${year}-${twoDigits(month)}`,
  };
}

const totalCalendar: Calendar = {slotOf: ({year}) => year, stampOf: year => year};

function calendarSeries(history: PlantHistory, calendar: Calendar, weather: OriginChartData = {}) {
  const {slotOf, slotCount = 0, stampOf} = calendar;
  const placed = recordsOf(history)
    .map(record => ({x: Number(slotOf(record)), record}))
    .filter(({x}) => x > 0)
    .map(({x, record}) => ({x, timeStamp: stampOf(x), record}));
  const known = seriesOf(history, placed, (value, x, timeStamp) => ({
    x,
    y: parseChartValue(value) ?? 0,
    value,
    timeStamp,
  }));
  const filled = Object.entries(known).map(([key, series]) => [
    key,
    {...series, datas: fillGaps(series.datas, slotCount, stampOf)},
  ]);
  const years = history.periodType === PeriodType.Total ? placed.map(({x}) => x) : [];
  return {
    chartData: {...Object.fromEntries(filled), ...weather} as OriginChartData,
    maxYear: Math.max(dayInZone(Date.now() / 1000, history.timezone).year, ...years),
    minYear: Math.min(FIRST_YEAR, ...years),
  };
}

/** A bar of no height for every slot that has no point. */
export function fillGaps(
  points: ChartPoint[],
  slotCount: number,
  stampOf: Calendar['stampOf'],
): ChartPoint[] {
  if (points.length === slotCount) return points;
  const taken = new Set(points.map(({x}) => x));
  const fillers = Array.from({length: slotCount}, (_, index) => index + 1)
    .filter(x => !taken.has(x))
    .map<ChartPoint>(x => ({x, y: 0, value: null, timeStamp: stampOf(x)}));
  return [...points, ...fillers].sort((one, other) => one.x - other.x);
}
