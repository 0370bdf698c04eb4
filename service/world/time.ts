/** Times and dates in time zones. */
import dayjs from 'dayjs';
import timezone from 'dayjs/plugin/timezone';
import utc from 'dayjs/plugin/utc';

dayjs.extend(utc);
dayjs.extend(timezone);

/** Converts a time to the local time in a time zone. */
export const toLocalTime = (zone: string, moment: dayjs.ConfigType) => dayjs(moment).tz(zone);

/** Returns the date in a time zone, such as `2024-05-07`. */
export const getLocalDate = (zone: string, moment: dayjs.ConfigType) =>
  toLocalTime(zone, moment).format('YYYY-MM-DD');

/**
 * Returns midnight in a time zone, `daysLater` days after a date. Adds the days to the date instead of the local time,
 * because a local time would keep its UTC offset when the clocks change.
 */
export const getLocalMidnight = (zone: string, day: string, daysLater = 0) =>
  dayjs.tz(dayjs.utc(day).add(daysLater, 'day').format('YYYY-MM-DD'), zone);

const zones = new Map<string, boolean>();

/** Whether a time zone with this name exists. */
export function isTimeZone(name: string): boolean {
  let isKnown = zones.get(name);
  if (isKnown === undefined) {
    try {
      isKnown = !!new Intl.DateTimeFormat('en', {timeZone: name});
    } catch {
      isKnown = false;
    }
    zones.set(name, isKnown);
  }
  return isKnown;
}
