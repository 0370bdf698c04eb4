/** Calendar days in the time zone of a place. */
import dayjs from 'dayjs';
import timezone from 'dayjs/plugin/timezone';
import utc from 'dayjs/plugin/utc';

dayjs.extend(utc);
dayjs.extend(timezone);

/** A moment as a clock on the wall there shows it. */
export const clockIn = (zone: string, moment: dayjs.ConfigType) => dayjs(moment).tz(zone);

/** The calendar day that it is there, such as "2024-05-07". */
export const dayIn = (zone: string, moment: dayjs.ConfigType) => clockIn(zone, moment).format('YYYY-MM-DD');

/**
 * Midnight there, some days after a calendar day. The days are counted on the calendar: a zoned time plus days
 * would keep its distance from UTC when the clocks change.
 */
export const midnightIn = (zone: string, day: string, later = 0) =>
  dayjs.tz(dayjs.utc(day).add(later, 'day').format('YYYY-MM-DD'), zone);

const zones = new Map<string, boolean>();

/** Whether there is a time zone of that name. */
export function isZone(name: string): boolean {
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
