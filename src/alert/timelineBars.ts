/** Joins the moments at which an alert was reported to the stretches of a day for which it lasted. */
import {timeInZone} from '@/foundation/units/dateTime';

/** Seconds since the day began. */
export type AlertTimelineBar = {
  start: number;
  end: number;
  len: number;
  /** The first and the last time on the clock. */
  range: string;
};

export const DAY_LENGTH = 86_400;

/** Devices report every five minutes, and a little late at times. */
const LONGEST_GAP = 360;

/** The stamps are in order, and `dayStart` is in epoch seconds like them. */
export function timelineBars(
  stamps: readonly number[],
  dayStart: number,
  zone: string | null | undefined,
): AlertTimelineBar[] {
  const [opening, ...following] = stamps;
  if (opening === undefined) return [];

  const clock = (stamp: number) => timeInZone(stamp, zone, 'HH:mm');
  const bar = (first: number, last: number): AlertTimelineBar => {
    const start = first - dayStart;
    const end = Math.min(last - dayStart, DAY_LENGTH);
    return {start, end, len: end - start, range: `${clock(first)}-${clock(last)}`};
  };

  const bars: AlertTimelineBar[] = [];
  let first = opening;
  let before = opening;
  for (const stamp of following) {
    if (stamp - dayStart >= DAY_LENGTH) break;
    if (stamp - before > LONGEST_GAP) {
      bars.push(bar(first, before));
      first = stamp;
    }
    before = stamp;
  }
  return [...bars, bar(first, stamps.at(-1)!)];
}
