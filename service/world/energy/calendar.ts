/** Calendar days as numbers: day 0 is 1 January 1970, and each begins at midnight in some time zone. */
import {daySeconds} from '../sun';
import {midnightIn} from '../time';

export const isoDate = (day: number) => new Date(day * daySeconds * 1000).toISOString().slice(0, 10);

/** Months run from 1 to 12; a month or day beyond the end goes on in the next year or month. */
export const dayOf = (year: number, month = 1, day = 1) => Date.UTC(year, month - 1, day) / 1000 / daySeconds;

export function dateOf(day: number) {
  const date = new Date(day * daySeconds * 1000);
  return {year: date.getUTCFullYear(), month: date.getUTCMonth() + 1, day: date.getUTCDate()};
}

/**
 * The midnights of months, by zone. To work one out takes long, and a plant has thousands of days: the others
 * are counted from the first of the month, unless the clocks change in between.
 */
const midnights = new Map<string, Map<number, number>>();

function lookUp(zone: string, day: number): number {
  let ofZone = midnights.get(zone);
  if (!ofZone) midnights.set(zone, (ofZone = new Map()));
  let midnight = ofZone.get(day);
  if (midnight === undefined) ofZone.set(day, (midnight = midnightIn(zone, isoDate(day)).unix()));
  return midnight;
}

/** When a day begins there, in epoch seconds. */
export function startOfDay(zone: string, day: number): number {
  const {year, month} = dateOf(day);
  const first = dayOf(year, month);
  const next = dayOf(year, month + 1);
  const begin = lookUp(zone, first);
  const isEven = lookUp(zone, next) - begin === (next - first) * daySeconds;
  return isEven ? begin + (day - first) * daySeconds : lookUp(zone, day);
}

/** The day that it is there at a moment. */
export function dayAt(zone: string, moment: number): number {
  const day = Math.floor(moment / daySeconds);
  if (startOfDay(zone, day) > moment) return day - 1;
  return startOfDay(zone, day + 1) <= moment ? day + 1 : day;
}

type Periods = {
  today: number;
  monthBegin: number;
  yearBegin: number;
  /** When these days begin, in epoch seconds. */
  midnights: {today: number; monthBegin: number; yearBegin: number};
};

/** The last answer for each zone: a list asks about thousands of plants at one moment. */
const periods = new Map<string, {moment: number; found: Periods}>();

/** The day that it is there at a moment, and the first days of its month and its year. */
export function periodsAt(zone: string, moment: number): Periods {
  const known = periods.get(zone);
  if (known?.moment === moment) return known.found;
  const today = dayAt(zone, moment);
  const {year, month} = dateOf(today);
  const days = {today, monthBegin: dayOf(year, month), yearBegin: dayOf(year)};
  const midnights = {
    today: startOfDay(zone, days.today),
    monthBegin: startOfDay(zone, days.monthBegin),
    yearBegin: startOfDay(zone, days.yearBegin),
  };
  const found = {...days, midnights};
  periods.set(zone, {moment, found});
  return found;
}
