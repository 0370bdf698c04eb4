/** How far the clocks of a time zone are from universal time. */

/** The service knows China's zone by an old name, which not every phone has. */
const newerNames = new Map([['PRC', 'Asia/Shanghai']]);

/** Making one is slow, and a chart asks for hundreds of times in one zone. */
const clocks = new Map<string, Intl.DateTimeFormat | null>();

function clockOf(zone: string): Intl.DateTimeFormat | null {
  let clock = clocks.get(zone);
  if (clock === undefined) {
    clock = makeClock(zone);
    clocks.set(zone, clock);
  }
  return clock;
}

function makeClock(zone: string) {
  const timeZone = newerNames.get(zone) ?? zone;
  const number = 'numeric';
  const fields = {year: number, month: number, day: number, hour: number, minute: number} as const;
  try {
    return new Intl.DateTimeFormat('en-US', {timeZone, hourCycle: 'h23', ...fields});
  } catch {
    return null;
  }
}

/** Minutes at that moment, east of Greenwich above 0; 0 for a zone that nobody knows. */
export function getZoneOffset(zone: string | null | undefined, milliseconds = Date.now()): number {
  const shown = clockOf(zone || 'UTC')?.format(milliseconds);
  if (!shown) return 0;
  const [month = 0, day = 0, year = 0, hour = 0, minute = 0] = (shown.match(/\d+/g) ?? []).map(Number);
  // Some phones write midnight as 24.
  const onTheClock = Date.UTC(year, month - 1, day, hour % 24, minute);
  return onTheClock / 60_000 - Math.floor(milliseconds / 60_000);
}
