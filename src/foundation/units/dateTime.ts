/** Formats times. The service sends them in epoch seconds. */
import dayjs from 'dayjs';
import utc from 'dayjs/plugin/utc';
import type {MessageKey} from '@/catalogue';
import {Constant} from '@/foundation/config/constant';
import {i18nt, interpolate} from '@/foundation/i18n/i18n';
import {getZoneOffset} from './zoneOffset';

dayjs.extend(utc);

type Seconds = number | string | null | undefined;

/** The units of a relative time. */
export const Field = {second: 0, minute: 1, hour: 2, day: 3, month: 4, year: 5} as const;

/** "3 days ago" is `{field: 3, invertal: 3}`. For a time in the future, `invertal` is negative. */
export type RelativeTime = {field: number; invertal: number};

/** Returns how long ago a time was, in the largest suitable unit. Years and months are those of the calendar. */
export function fromNow(epochSeconds: number): RelativeTime {
  const now = dayjs();
  const then = dayjs.unix(epochSeconds);
  const seconds = Math.trunc(now.diff(then) / 1000);
  const countUnits = (unitSeconds: number) => Math.trunc(seconds / unitSeconds);

  const largestUnit = [
    {field: Field.year, invertal: now.diff(then, 'year')},
    {field: Field.month, invertal: now.diff(then, 'month')},
    {field: Field.day, invertal: countUnits(86_400)},
    {field: Field.hour, invertal: countUnits(3600)},
  ].find(({invertal}) => invertal !== 0);
  if (largestUnit) return largestUnit;

  // The phone's clock may be slow, so a time less than an hour in the future is treated as now.
  if (countUnits(60) > 0) return {field: Field.minute, invertal: countUnits(60)};
  return {field: Field.second, invertal: Math.max(seconds, 0)};
}

const updateTexts: Partial<Record<number, MessageKey>> = {
  [Field.second]: 'commonhelper_1',
  [Field.minute]: 'commonhelper_2',
  [Field.hour]: 'commonhelper_3',
  [Field.day]: 'commonhelper_4',
  [Field.month]: 'commonhelper_5',
  [Field.year]: 'commonhelper_6',
};

/** Returns a text such as "Data updated 3 days ago". */
export function getLastUpdateDateTime({field, invertal}: Partial<RelativeTime>): string {
  const text = field !== undefined && updateTexts[field];
  if (!text) return i18nt('commonhelper_7');
  return interpolate(i18nt(text), field === Field.second ? invertal || 1 : invertal);
}

/** Replaces the first Y, M, D, h, m and s of the pattern by the year, month and so on, in UTC. */
export function formatTime(epochSeconds: number | string, pattern: string): string {
  const time = dayjs.unix(Number(epochSeconds)).utc();
  if (!time.isValid()) return Constant.NO_DATA_SHOW;
  return pattern
    .replace('Y', time.format('YYYY'))
    .replace('M', time.format('MM'))
    .replace('D', time.format('DD'))
    .replace('h', time.format('HH'))
    .replace('m', time.format('mm'))
    .replace('s', time.format('ss'));
}

/**
 * Formats a time in the time zone of a plant. The pattern is one of `Constant.DATE_FOMRATER`, or "Z" for the UTC
 * offset. An unknown time zone is treated as UTC. The service sends 0 for a missing time.
 */
export function formatInZone(
  epochSeconds: Seconds,
  zone: string | null | undefined,
  pattern: string,
): string {
  const time = dayjs.unix(Number(epochSeconds)).utc();
  if (!Number(epochSeconds) || !time.isValid()) return Constant.NO_DATA_SHOW;
  const offset = getZoneOffset(zone, time.valueOf());
  // The local time is formatted as if it were UTC. In the time zone of the phone, it may not exist, because an hour is
  // skipped when daylight saving time begins.
  const localTime = time.add(offset, 'minute');
  return localTime.format(
    pattern.replace(/\[.*?\]|Z/g, part => (part === 'Z' ? `[${formatOffset(offset)}]` : part)),
  );
}

/** Formats the time of a plant's last update in the time zone of the plant, with the current UTC offset. */
export function formatLastUpdate(epochSeconds: Seconds, zone: string | null | undefined): string {
  const time = formatInZone(epochSeconds, zone, Constant.DATE_FOMRATER.lastUpdateTime);
  if (time === Constant.NO_DATA_SHOW) return time;
  return `${time} UTC${formatInZone(Date.now() / 1000, zone, 'Z')}`;
}

/** Returns a text such as "07" for hours, days and months. */
export const padToTwoDigits = (value: number | string): string => String(value).padStart(2, '0');

/** Formats an offset in minutes, such as 480 as "+08:00". */
function formatOffset(offset: number): string {
  const minutes = Math.abs(offset);
  return `${offset < 0 ? '-' : '+'}${padToTwoDigits(Math.floor(minutes / 60))}:${padToTwoDigits(minutes % 60)}`;
}

/** Returns -1 if the year or the month is missing, and undefined for a month that does not exist. */
export function getDayCountOfMonth(year?: number | null, month?: number | null): number | undefined {
  if (!year || !month) return -1;
  if (month < 1 || month > 12) return undefined;
  return new Date(Date.UTC(year, month, 0)).getUTCDate();
}
