/** The period that a statistics request asks about, and the parts that its answer has. */
import {Refusal} from './refusal';
import type {ServiceContext} from './routes';
import {dateOf, dayOf} from './world/energy/calendar';

export type Period = {
  /** The first day of each part and, at the end, the first day after the period. */
  begins: number[];
  /** The date of a part, as far as it says something. */
  nameOf: (begin: number) => {year: number; month?: number; day?: number};
};

const count = (length: number, value: (index: number) => number) =>
  Array.from({length: length + 1}, (_, index) => value(index));

/** One day, the days of a month, the months of a year, or years: whatever the query names. */
export function periodOf(c: ServiceContext): Period {
  const query = c.req.query();
  const read = (name: string, least: number, most: number) => {
    const value = Number(query[name]);
    if (!Number.isInteger(value) || value < least || value > most) throw new Refusal('PARAM_ERROR');
    return value;
  };

  if (!query.year) {
    const [first, last] = [read('startYear', 1990, 2200), read('endYear', 1990, 2200)];
    const begins = count(Math.max(0, last - first + 1), index => dayOf(first + index));
    return {begins, nameOf: begin => ({year: dateOf(begin).year})};
  }
  const year = read('year', 1990, 2200);
  if (!query.month) {
    const begins = count(12, index => dayOf(year, index + 1));
    return {begins, nameOf: begin => ({year, month: dateOf(begin).month})};
  }
  const month = read('month', 1, 12);
  if (!query.day) {
    const first = dayOf(year, month);
    return {begins: count(dayOf(year, month + 1) - first, index => first + index), nameOf: dateOf};
  }
  const day = dayOf(year, month, read('day', 1, 31));
  return {begins: [day, day + 1], nameOf: dateOf};
}
