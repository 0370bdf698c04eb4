import {formatInZone} from '@/foundation/units/dateTime';
import {createHourConverter} from '@/foundation/units/zoneDays';

/** A period in which an alert was active. Its times are in seconds since the start of the day. */
export type AlertTimelineBar = {
  start: number;
  end: number;
  len: number;
  /** The time of day at the start and at the end, such as "10:00-10:15". */
  range: string;
};

/** Seconds. Devices report an active alert every five minutes, sometimes with a short delay. */
const MAX_REPORT_INTERVAL = 360;

/**
 * Merges the times at which an alert was reported into the periods in which it was active. `timestamps` have to be
 * sorted. `timestamps` and `dayStart` are in epoch seconds.
 */
export function buildTimelineBars(
  timestamps: readonly number[],
  dayStart: number,
  zone: string | null | undefined,
): AlertTimelineBar[] {
  const dayEnd = dayStart + createHourConverter(dayStart, zone)(24);
  const intervals: {first: number; last: number}[] = [];
  for (const timestamp of timestamps.filter(one => one < dayEnd)) {
    const interval = intervals.at(-1);
    if (interval && timestamp - interval.last <= MAX_REPORT_INTERVAL) interval.last = timestamp;
    else intervals.push({first: timestamp, last: timestamp});
  }

  const formatClock = (timestamp: number) => formatInZone(timestamp, zone, 'HH:mm');
  return intervals.map(({first, last}) => ({
    start: first - dayStart,
    end: last - dayStart,
    len: last - first,
    range: `${formatClock(first)}-${formatClock(last)}`,
  }));
}
