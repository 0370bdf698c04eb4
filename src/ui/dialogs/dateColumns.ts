/** The wheels of the date picker: which there are, what stands on them, and what turning one does to the date. */
import dayjs from 'dayjs';
import {twoDigits} from '@/foundation/units/dateTime';

/** What is picked: a day, a month or a year. */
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
  Array.from({length: count}, (_, position) => twoDigits(first + position));

export function dateColumns(date: Date, mode: DateMode): DateColumn[] {
  const shown = dayjs(date);
  const firstYear = Math.min(FIRST_YEAR, shown.year());
  const lastYear = Math.max(dayjs().year() + YEARS_AHEAD, shown.year());
  const columns: Record<Field, Omit<DateColumn, 'field'>> = {
    year: {items: numbersFrom(firstYear, lastYear - firstYear + 1), index: shown.year() - firstYear},
    month: {items: numbersFrom(1, 12), index: shown.month()},
    date: {items: numbersFrom(1, shown.daysInMonth()), index: shown.date() - 1},
  };
  return FIELDS[mode].map(field => ({field, ...columns[field]}));
}

/** The time of day stays. A day that the new month lacks becomes the month's last day. */
export function turnDate(date: Date, {field, items}: DateColumn, index: number): Date {
  const value = Number(items[index]);
  return dayjs(date)
    .set(field, field === 'month' ? value - 1 : value)
    .toDate();
}
