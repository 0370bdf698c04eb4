/** Calendar days in a time zone, such as that of a plant. */
import {getZoneOffset} from './zoneOffset';

/** `month` is 1 to 12. `day` may exceed the length of the month, and then means a day of the next month. */
export type CalendarDay = {year: number; month: number; day: number};

/** Returns the calendar day of a time in the time zone. */
export function getDayInZone(epochSeconds: number, zone: string | null | undefined): CalendarDay {
  const milliseconds = epochSeconds * 1000;
  const localTime = new Date(milliseconds + getZoneOffset(zone, milliseconds) * 60_000);
  return {
    year: localTime.getUTCFullYear(),
    month: localTime.getUTCMonth() + 1,
    day: localTime.getUTCDate(),
  };
}

/** Returns the start of the day in the time zone, in epoch seconds. */
export function getStartOfDay({year, month, day}: CalendarDay, zone: string | null | undefined): number {
  const midnight = Date.UTC(year, month - 1, day) / 1000;
  const dayOfMonth = new Date(midnight * 1000).getUTCDate();
  // If the clocks change at midnight, 00:00 does not exist or occurs twice. The offsets one day before and one day
  // after result in two possible starts. The earliest one on this day is correct.
  const starts = [-86_400, 86_400]
    .map(around => midnight - getZoneOffset(zone, (midnight + around) * 1000) * 60)
    .sort((one, other) => one - other);
  return starts.find(start => getDayInZone(start, zone).day === dayOfMonth) ?? starts[0]!;
}

/**
 * Returns a function that converts an hour of the day (0 to 24) into the seconds since the start of the day. On a day
 * with a clock change, this is not always `hour * 3600`. `dayStart` is in epoch seconds.
 */
export function createHourConverter(
  dayStart: number,
  zone: string | null | undefined,
): (hour: number) => number {
  const offsetAt = (seconds: number) => getZoneOffset(zone, (dayStart + seconds) * 1000) * 60;
  // If 00:00 is skipped, the day begins at 01:00, and its hours are counted with the offset before the day.
  const startsAtMidnight = (dayStart + offsetAt(0)) % (24 * HOUR) === 0;
  const offsetBefore = offsetAt(startsAtMidnight ? 0 : -1);
  // Most days have no clock change. Without this shortcut, a chart would calculate 50 offsets each time it is drawn.
  if (offsetAt(24 * HOUR) === offsetBefore) return hour => hour * HOUR;
  return hour => {
    const seconds = hour * HOUR;
    // At a clock change, the smaller offset is correct: a skipped hour is at the time of the change, and 03:00 comes
    // after both occurrences of 02:00.
    const offset = Math.min(offsetAt(seconds - 1), offsetAt(seconds));
    return seconds - (offset - offsetBefore);
  };
}

const HOUR = 3600;
