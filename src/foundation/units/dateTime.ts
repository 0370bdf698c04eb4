/** Points in time as the service sends them, in epoch seconds, and how they are shown. */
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

/** "3 days ago" is {field: 3, invertal: 3}; what lies ahead counts below 0. */
export type RelativeTime = {field: number; invertal: number};

/** Years and months are those of the calendar, everything shorter is time that has passed. */
export function fromNow(epochSeconds: number): RelativeTime {
  const now = dayjs();
  const then = dayjs.unix(epochSeconds);
  const seconds = Math.trunc(now.diff(then) / 1000);
  const whole = (length: number) => Math.trunc(seconds / length);

  const long = [
    {field: Field.year, invertal: now.diff(then, 'year')},
    {field: Field.month, invertal: now.diff(then, 'month')},
    {field: Field.day, invertal: whole(86_400)},
    {field: Field.hour, invertal: whole(3600)},
  ].find(({invertal}) => invertal !== 0);
  if (long) return long;

  // Clocks differ a little: what lies less than an hour ahead counts as now.
  if (whole(60) > 0) return {field: Field.minute, invertal: whole(60)};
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

/** How long ago data were updated, in words. */
export function getLastUpdateDateTime({field, invertal}: Partial<RelativeTime>): string {
  const text = field !== undefined && updateTexts[field];
  if (!text) return i18nt('commonhelper_7');
  return interpolate(i18nt(text), field === Field.second ? invertal || 1 : invertal);
}

/** The first Y, M, D, h, m and s of the pattern become the year and so on, in universal time. */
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
 * A time on the clocks of a plant. The pattern is one of `Constant.DATE_FOMRATER`, or "Z" for the distance
 * to universal time, which is also what an unknown zone shows. The service sends 0 for no time.
 */
export function timeInZone(epochSeconds: Seconds, zone: string | null | undefined, pattern: string): string {
  const time = dayjs.unix(Number(epochSeconds)).utc();
  if (!Number(epochSeconds) || !time.isValid()) return Constant.NO_DATA_SHOW;
  const offset = getZoneOffset(zone, time.valueOf());
  // Written as a universal time: the phone's own clock skips an hour in spring that the plant's clock has.
  const onTheClock = time.add(offset, 'minute');
  return onTheClock.format(
    pattern.replace(/\[.*?\]|Z/g, part => (part === 'Z' ? `[${distance(offset)}]` : part)),
  );
}

/** When a plant last reported, on its own clocks, and how far these are from universal time today. */
export function lastUpdateInZone(epochSeconds: Seconds, zone: string | null | undefined): string {
  const time = timeInZone(epochSeconds, zone, Constant.DATE_FOMRATER.lastUpdateTime);
  if (time === Constant.NO_DATA_SHOW) return time;
  return `${time} UTC${timeInZone(Date.now() / 1000, zone, 'Z')}`;
}

/** As hours, days and months are written. */
export const twoDigits = (value: number | string): string => String(value).padStart(2, '0');

/** Like +08:00. */
function distance(offset: number): string {
  const minutes = Math.abs(offset);
  return `${offset < 0 ? '-' : '+'}${twoDigits(Math.floor(minutes / 60))}:${twoDigits(minutes % 60)}`;
}

/** -1 without a year or a month, nothing for a month that does not exist. */
export function getDayCountOfMonth(year?: number | null, month?: number | null): number | undefined {
  if (!year || !month) return -1;
  if (month < 1 || month > 12) return undefined;
  return new Date(Date.UTC(year, month, 0)).getUTCDate();
}
