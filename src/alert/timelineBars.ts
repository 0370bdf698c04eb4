/** Joins the moments at which an alert was reported to the stretches of a day for which it lasted. */
import {timeInZone} from '@/foundation/units/dateTime';
import {createDayClock} from '@/foundation/units/zoneDays';

/** Seconds since the day began. */
export type AlertTimelineBar = {
  start: number;
  end: number;
  len: number;
  /** The first and the last time on the clock. */
  range: string;
};

/** Devices report every five minutes, and a little late at times. */
const LONGEST_GAP = 360;

/** The stamps are in order, and `dayStart` is in epoch seconds like them. */
export function timelineBars(
  stamps: readonly number[],
  dayStart: number,
  zone: string | null | undefined,
): AlertTimelineBar[] {
  const dayEnd = dayStart + createDayClock(dayStart, zone)(24);
  const stretches: {first: number; last: number}[] = [];
  for (const stamp of stamps.filter(one => one < dayEnd)) {
    const stretch = stretches.at(-1);
    if (stretch && stamp - stretch.last <= LONGEST_GAP) stretch.last = stamp;
    else stretches.push({first: stamp, last: stamp});
  }

  const clock = (stamp: number) => timeInZone(stamp, zone, 'HH:mm');
  return stretches.map(({first, last}) => ({
    start: first - dayStart,
    end: last - dayStart,
    len: last - first,
    range: `${clock(first)}-${clock(last)}`,
  }));
}
