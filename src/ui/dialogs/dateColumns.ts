import dayjs from 'dayjs';
import {padToTwoDigits} from '@/foundation/units/dateTime';

/** What the user picks: a day, a month or a year. */
export type DateMode = 'date' | 'month' | 'year';
type Field = 'year' | 'month' | 'date';

const FIELDS: Record<DateMode, readonly Field[]> = {
  date: ['year', 'month', 'date'],
  month: ['year', 'month'],
  year: ['year'],
};

const FIRST_YEAR = 1970;
const YEARS_AHEAD = 50;

type DateColumn = {field: Field; items: string[]; index: number};

const numbersFrom = (first: number, count: number) =>
  Array.from({length: count}, (_, position) => padToTwoDigits(first + position));

/** Returns the values of each wheel of the date picker, and the index of the selected value. */
export function createDateColumns(date: Date, mode: DateMode): DateColumn[] {
  const selectedDate = dayjs(date);
  const firstYear = Math.min(FIRST_YEAR, selectedDate.year());
  const lastYear = Math.max(dayjs().year() + YEARS_AHEAD, selectedDate.year());
  const columns: Record<Field, Omit<DateColumn, 'field'>> = {
    year: {items: numbersFrom(firstYear, lastYear - firstYear + 1), index: selectedDate.year() - firstYear},
    month: {items: numbersFrom(1, 12), index: selectedDate.month()},
    date: {items: numbersFrom(1, selectedDate.daysInMonth()), index: selectedDate.date() - 1},
  };
  return FIELDS[mode].map(field => ({field, ...columns[field]}));
}

/**
 * Returns the date after the user has turned a wheel to another value. The time of day stays the same. A day that the
 * new month does not have, such as the 31st, becomes the last day of the month.
 */
export function updateDate(date: Date, {field, items}: DateColumn, index: number): Date {
  const value = Number(items[index]);
  return dayjs(date)
    .set(field, field === 'month' ? value - 1 : value)
    .toDate();
}
