import {ApiError} from './apiError';
import type {ServiceContext} from './endpointHelpers';
import {toCalendarDate, toDayNumber} from './world/energy/calendar';

/** The period of a statistics request, divided into days, months or years. */
export type Period = {
  /**
   * The first day of each part and, at the end, the first day after the period. Days are numbers, see
   * `toDayNumber`.
   */
  boundaries: number[];
  /** Returns the date of the part that begins on a day. It has only the fields that apply: a month has no `day`. */
  getPartDate: (begin: number) => {year: number; month?: number; day?: number};
};

const createBoundaries = (length: number, value: (index: number) => number) =>
  Array.from({length: length + 1}, (_, index) => value(index));

/**
 * Reads the period from the query: one day, the days of a month, the months of a year, or the years from
 * `startYear` to `endYear`.
 */
export function parsePeriod(c: ServiceContext): Period {
  const query = c.req.query();
  const read = (name: string, min: number, max: number) => {
    const value = Number(query[name]);
    if (!Number.isInteger(value) || value < min || value > max) throw new ApiError('PARAM_ERROR');
    return value;
  };

  if (!query.year) {
    const [first, last] = [read('startYear', 1990, 2200), read('endYear', 1990, 2200)];
    const boundaries = createBoundaries(Math.max(0, last - first + 1), index => toDayNumber(first + index));
    return {boundaries, getPartDate: begin => ({year: toCalendarDate(begin).year})};
  }
  const year = read('year', 1990, 2200);
  if (!query.month) {
    const boundaries = createBoundaries(12, index => toDayNumber(year, index + 1));
    return {boundaries, getPartDate: begin => ({year, month: toCalendarDate(begin).month})};
  }
  const month = read('month', 1, 12);
  if (!query.day) {
    const first = toDayNumber(year, month);
    return {
      boundaries: createBoundaries(toDayNumber(year, month + 1) - first, index => first + index),
      getPartDate: toCalendarDate,
    };
  }
  const day = toDayNumber(year, month, read('day', 1, 31));
  return {boundaries: [day, day + 1], getPartDate: toCalendarDate};
}
