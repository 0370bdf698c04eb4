/** The service uses an old name for China's time zone, which some phones do not support. */
const currentZoneNames = new Map([['PRC', 'Asia/Shanghai']]);

/** Formatters by time zone. They are reused, because creating one is slow and a chart needs hundreds of offsets. */
const formatters = new Map<string, Intl.DateTimeFormat | null>();

function getFormatter(zone: string): Intl.DateTimeFormat | null {
  let formatter = formatters.get(zone);
  if (formatter === undefined) {
    formatter = createFormatter(zone);
    formatters.set(zone, formatter);
  }
  return formatter;
}

/** Returns null for an unknown time zone. */
function createFormatter(zone: string) {
  const timeZone = currentZoneNames.get(zone) ?? zone;
  const number = 'numeric';
  const fields = {year: number, month: number, day: number, hour: number, minute: number} as const;
  try {
    return new Intl.DateTimeFormat('en-US', {timeZone, hourCycle: 'h23', ...fields});
  } catch {
    return null;
  }
}

/** Returns the UTC offset in minutes, such as 60 for Berlin in winter, or 0 for an unknown time zone. */
export function getZoneOffset(zone: string | null | undefined, milliseconds = Date.now()): number {
  const localTime = getFormatter(zone || 'UTC')?.format(milliseconds);
  if (!localTime) return 0;
  const [month = 0, day = 0, year = 0, hour = 0, minute = 0] = (localTime.match(/\d+/g) ?? []).map(Number);
  // Some phones format midnight as 24:00.
  const localTimeAsUtc = Date.UTC(year, month - 1, day, hour % 24, minute);
  return localTimeAsUtc / 60_000 - Math.floor(milliseconds / 60_000);
}
