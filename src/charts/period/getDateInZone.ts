import {formatInZone} from '@/foundation/units/dateTime';

/**
 * Returns a date whose local time on this phone is the time in the given zone: 14:00 in Shanghai becomes 14:00 on the
 * phone. Charts use such dates, so that they show the days of the plant wherever the user is.
 */
export function getDateInZone(moment: Date, timezone: string | null | undefined): Date {
  const shown = new Date(formatInZone(moment.getTime() / 1000, timezone, 'YYYY-MM-DDTHH:mm:ss'));
  return Number.isNaN(shown.getTime()) ? moment : shown;
}
