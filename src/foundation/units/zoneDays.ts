/** Days as the clocks of a time zone count them, such as those of a plant. */
import {getZoneOffset} from './zoneOffset';

/** The month counts from 1. The day after the last of a month is the first of the next. */
export type CalendarDay = {year: number; month: number; day: number};

/** The day on which a moment, in epoch seconds, falls in the zone. */
export function dayInZone(epochSeconds: number, zone: string | null | undefined): CalendarDay {
  const milliseconds = epochSeconds * 1000;
  const onTheClock = new Date(milliseconds + getZoneOffset(zone, milliseconds) * 60_000);
  return {
    year: onTheClock.getUTCFullYear(),
    month: onTheClock.getUTCMonth() + 1,
    day: onTheClock.getUTCDate(),
  };
}

/** The first moment of the day in the zone, in epoch seconds. */
export function startOfDay({year, month, day}: CalendarDay, zone: string | null | undefined): number {
  const midnight = Date.UTC(year, month - 1, day) / 1000;
  const wanted = new Date(midnight * 1000).getUTCDate();
  // Clocks that change at midnight skip it or show it twice: the day begins with the first moment that is in it.
  const starts = [-86_400, 86_400]
    .map(around => midnight - getZoneOffset(zone, (midnight + around) * 1000) * 60)
    .sort((one, other) => one - other);
  return starts.find(start => dayInZone(start, zone).day === wanted) ?? starts[0]!;
}

/**
 * Returns a function from an hour of a day, 0 to 24, to the seconds between the start of the day and the moment when
 * the clocks of the zone show that hour. `dayStart` is in epoch seconds.
 */
export function createDayClock(dayStart: number, zone: string | null | undefined): (hour: number) => number {
  const offsetAt = (seconds: number) => getZoneOffset(zone, (dayStart + seconds) * 1000) * 60;
  // If the clocks go forward at midnight, the day begins at 01:00, and only the offset before counts from 00:00.
  const offsetBefore = offsetAt(-1);
  // Most days have no clock change. Without this shortcut, a chart would calculate 50 offsets each time it is drawn.
  if (offsetAt(24 * HOUR) === offsetBefore) return hour => hour * HOUR;
  return hour => {
    const seconds = hour * HOUR;
    // At a clock change the smaller offset counts. It puts a skipped hour at the change, and 03:00 after both runs of
    // a repeated 02:00.
    const offset = Math.min(offsetAt(seconds - 1), offsetAt(seconds));
    return seconds - (offset - offsetBefore);
  };
}

const HOUR = 3600;
