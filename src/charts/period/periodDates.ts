/** Functions for the date that a chart shows in each period. */
import dayjs from 'dayjs';
import {Constant} from '@/foundation/config/constant';
import {type Period, PeriodType} from '@/foundation/enums/periodType';
import type {DateMode} from '@/ui/dialogs/dateColumns';

/**
 * The selected date of each period, in the time zone of the phone. Convert times of a plant with `getDateInZone` first.
 */
export type PeriodDates = {
  dayDate?: Date | null;
  monthDate?: Date | null;
  yearDate?: Date | null;
  /** The label for all years, such as "2020 - 2024". */
  totalDate?: string | null;
  /** The latest date with data. */
  maxDate?: Date | null;
};

export type DateParts = {year: number; month: number; day: number};

type DatedPeriod = {
  getDate: (dates: PeriodDates) => Date | null | undefined;
  pattern: string;
  mode: DateMode;
  step: (date: Date, count: 1 | -1) => Date;
  hasNext: (date: Date, maxDate: Date) => boolean;
};

/** Adds calendar days instead of 24 hours, because a day has 23 or 25 hours when the clocks change. */
const addDays = (date: Date, count: number) => dayjs(date).add(count, 'day').toDate();

const datedPeriods: Partial<Record<Period, DatedPeriod>> = {
  [PeriodType.Day]: {
    getDate: ({dayDate}) => dayDate,
    pattern: 'YYYY-MM-DD',
    mode: 'date',
    step: addDays,
    hasNext: (date, maxDate) => dayjs(date).isBefore(maxDate, 'day'),
  },
  [PeriodType.Month]: {
    getDate: ({monthDate}) => monthDate,
    pattern: 'YYYY-MM',
    mode: 'month',
    step: (date, count) => dayjs(date).startOf('month').add(count, 'month').toDate(),
    hasNext: (date, maxDate) => dayjs(date).isBefore(maxDate, 'month'),
  },
  [PeriodType.Year]: {
    getDate: ({yearDate}) => yearDate,
    pattern: 'YYYY',
    mode: 'year',
    step: (date, count) => dayjs(date).startOf('month').add(count, 'year').toDate(),
    hasNext: (date, maxDate) => dayjs(date).isBefore(maxDate, 'year'),
  },
};

export const limitToMaxDate = (date: Date, maxDate: Date): Date => (date > maxDate ? maxDate : date);

/**
 * Returns the selected date of a period, or the latest date if none is selected. Returns undefined until `maxDate` is
 * loaded.
 */
export function getSelectedDate(period: Period, dates: PeriodDates): Date | undefined {
  const {maxDate} = dates;
  if (!maxDate) return undefined;
  return limitToMaxDate(datedPeriods[period]?.getDate(dates) ?? maxDate, maxDate);
}

/** Returns the date to show after the user has selected the tab of a period. */
export const getInitialDate = (period: Period, dates: PeriodDates): Date =>
  (datedPeriods[period] && getSelectedDate(period, dates)) ?? new Date();

/** Returns a text such as "2024-05-01", "2024-05" or "2024", or an empty text for all years. */
export const formatPeriodDate = (period: Period, date: Date): string => {
  const pattern = datedPeriods[period]?.pattern;
  return pattern ? dayjs(date).format(pattern) : '';
};

export function getPeriodLabel(
  period: Period,
  date: Date | undefined,
  {totalDate, maxDate}: PeriodDates,
): string {
  if (!date || !maxDate) return Constant.NO_DATA_SHOW;
  return formatPeriodDate(period, date) || totalDate || `2020 - ${maxDate.getFullYear()}`;
}

/** Returns the previous date if `count` is -1, or the next one if it is 1. Returns undefined if there is none. */
export function getAdjacentDate(
  period: Period,
  date: Date | undefined,
  {maxDate}: PeriodDates,
  count: 1 | -1,
): Date | undefined {
  const datedPeriod = datedPeriods[period];
  if (!datedPeriod || !date || !maxDate) return undefined;
  if (count === 1 && !datedPeriod.hasNext(date, maxDate)) return undefined;
  return limitToMaxDate(datedPeriod.step(date, count), maxDate);
}

export const getDatePickerMode = (period: Period): DateMode | undefined => datedPeriods[period]?.mode;

export const getDateParts = (date: Date): DateParts => ({
  year: date.getFullYear(),
  month: date.getMonth() + 1,
  day: date.getDate(),
});
