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

/** How many seconds after the day has begun its clocks show an hour: not the usual ones once they have changed. */
export function secondsAtHour(hour: number, dayStart: number, zone: string | null | undefined): number {
  const usual = hour * 3600;
  const offsetAt = (seconds: number) => getZoneOffset(zone, (dayStart + seconds) * 1000);
  return usual - (offsetAt(usual) - offsetAt(0)) * 60;
}
