/** Which date a chart shows in each period, how it is named, and what lies before and after it. */
import dayjs from 'dayjs';
import {Constant} from '@/foundation/config/constant';
import {PeriodType, type Period} from '@/foundation/enums/periodType';
import type {DateMode} from '@/ui/dialogs/dateColumns';

/** Dates as the phone's calendar shows them; `dateInZone` makes one of a moment elsewhere. */
export type PeriodDates = {
  dayDate?: Date | null;
  monthDate?: Date | null;
  yearDate?: Date | null;
  /** The name of all years together. */
  totalDate?: string | null;
  /** The latest date that there is anything to show for. */
  maxDate?: Date | null;
};

export type DateParts = {year: number; month: number; day: number};

type DatedPeriod = {
  dateOf: (dates: PeriodDates) => Date | null | undefined;
  pattern: string;
  /** What the date picker lets choose. */
  mode: DateMode;
  step: (date: Date, count: 1 | -1) => Date;
  hasNext: (date: Date, maxDate: Date) => boolean;
};

/** A calendar day has 23 or 25 hours when the clocks change. */
const stepDay = (date: Date, count: number) => dayjs(date).add(count, 'day').toDate();

const datedPeriods: Partial<Record<Period, DatedPeriod>> = {
  [PeriodType.Day]: {
    dateOf: ({dayDate}) => dayDate,
    pattern: 'YYYY-MM-DD',
    mode: 'date',
    step: stepDay,
    hasNext: (date, maxDate) => dayjs(date).isBefore(maxDate, 'day'),
  },
  [PeriodType.Month]: {
    dateOf: ({monthDate}) => monthDate,
    pattern: 'YYYY-MM',
    mode: 'month',
    step: (date, count) => dayjs(date).startOf('month').add(count, 'month').toDate(),
    hasNext: (date, maxDate) => dayjs(date).isBefore(maxDate, 'month'),
  },
  [PeriodType.Year]: {
    dateOf: ({yearDate}) => yearDate,
    pattern: 'YYYY',
    mode: 'year',
    step: (date, count) => dayjs(date).startOf('month').add(count, 'year').toDate(),
    hasNext: (date, maxDate) => dayjs(date).isBefore(maxDate, 'year'),
  },
};

export const notAfter = (date: Date, maxDate: Date): Date => (date > maxDate ? maxDate : date);

/** The date chosen for a period, or the latest one. */
export function baseDate(period: Period, dates: PeriodDates): Date | undefined {
  const {maxDate} = dates;
  if (!maxDate) return undefined;
  return notAfter(datedPeriods[period]?.dateOf(dates) ?? maxDate, maxDate);
}

/** The date that a tab opens with. */
export const firstDate = (period: Period, dates: PeriodDates): Date =>
  (datedPeriods[period] && baseDate(period, dates)) ?? new Date();

/** What the day, month or year of a date is called. All years together need no name. */
export const dateName = (period: Period, date: Date): string => {
  const pattern = datedPeriods[period]?.pattern;
  return pattern ? dayjs(date).format(pattern) : '';
};

export function periodLabel(
  period: Period,
  date: Date | undefined,
  {totalDate, maxDate}: PeriodDates,
): string {
  if (!date || !maxDate) return Constant.NO_DATA_SHOW;
  return dateName(period, date) || totalDate || `2020 - ${maxDate.getFullYear()}`;
}

/** The neighbour before (-1) or after (1), where there is one. */
export function neighbourDate(
  period: Period,
  date: Date | undefined,
  {maxDate}: PeriodDates,
  count: 1 | -1,
): Date | undefined {
  const dated = datedPeriods[period];
  if (!dated || !date || !maxDate) return undefined;
  if (count === 1 && !dated.hasNext(date, maxDate)) return undefined;
  return notAfter(dated.step(date, count), maxDate);
}

export const pickerMode = (period: Period): DateMode | undefined => datedPeriods[period]?.mode;

export const dateParts = (date: Date): DateParts => ({
  year: date.getFullYear(),
  month: date.getMonth() + 1,
  day: date.getDate(),
});
