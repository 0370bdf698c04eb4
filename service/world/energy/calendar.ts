/** Calendar days as numbers: day 0 is 1 January 1970. When a day begins depends on the time zone. */
import {secondsPerDay} from '../sun';
import {getLocalMidnight} from '../time';

export const toIsoDate = (day: number) => new Date(day * secondsPerDay * 1000).toISOString().slice(0, 10);

/** Converts a date to its day number. Months are 1 to 12; month 13 is January of the next year. */
export const toDayNumber = (year: number, month = 1, day = 1) =>
  Date.UTC(year, month - 1, day) / 1000 / secondsPerDay;

export function toCalendarDate(day: number) {
  const date = new Date(day * secondsPerDay * 1000);
  return {year: date.getUTCFullYear(), month: date.getUTCMonth() + 1, day: date.getUTCDate()};
}

/**
 * Cached midnights by time zone and day, because calculating them is slow. `getStartOfDay` needs them only for the
 * first day of each month, and for all days of a month in which the clocks change.
 */
const midnightsByZone = new Map<string, Map<number, number>>();

function getCachedMidnight(zone: string, day: number): number {
  let ofZone = midnightsByZone.get(zone);
  if (!ofZone) midnightsByZone.set(zone, (ofZone = new Map()));
  let midnight = ofZone.get(day);
  if (midnight === undefined) ofZone.set(day, (midnight = getLocalMidnight(zone, toIsoDate(day)).unix()));
  return midnight;
}

/** Returns when a day begins in a time zone, in epoch seconds. */
export function getStartOfDay(zone: string, day: number): number {
  const {year, month} = toCalendarDate(day);
  const first = toDayNumber(year, month);
  const next = toDayNumber(year, month + 1);
  const begin = getCachedMidnight(zone, first);
  const hasNoClockChange = getCachedMidnight(zone, next) - begin === (next - first) * secondsPerDay;
  return hasNoClockChange ? begin + (day - first) * secondsPerDay : getCachedMidnight(zone, day);
}

/** Returns the day in a time zone at a time in epoch seconds. */
export function getLocalDayNumber(zone: string, moment: number): number {
  const day = Math.floor(moment / secondsPerDay);
  if (getStartOfDay(zone, day) > moment) return day - 1;
  return getStartOfDay(zone, day + 1) <= moment ? day + 1 : day;
}

type PeriodStarts = {
  today: number;
  monthBegin: number;
  yearBegin: number;
  /** When these days begin, in epoch seconds. */
  midnights: {today: number; monthBegin: number; yearBegin: number};
};

/** The last result for each time zone, because lists need it for thousands of plants at the same time. */
const lastPeriods = new Map<string, {moment: number; found: PeriodStarts}>();

/** Returns the day in a time zone at a time in epoch seconds, and the first days of its month and year. */
export function getPeriodStarts(zone: string, moment: number): PeriodStarts {
  const known = lastPeriods.get(zone);
  if (known?.moment === moment) return known.found;
  const today = getLocalDayNumber(zone, moment);
  const {year, month} = toCalendarDate(today);
  const days = {today, monthBegin: toDayNumber(year, month), yearBegin: toDayNumber(year)};
  const midnights = {
    today: getStartOfDay(zone, days.today),
    monthBegin: getStartOfDay(zone, days.monthBegin),
    yearBegin: getStartOfDay(zone, days.yearBegin),
  };
  const found = {...days, midnights};
  lastPeriods.set(zone, {moment, found});
  return found;
}
