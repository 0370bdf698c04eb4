/** Calendar dates of places in other time zones. */
import {timeInZone} from '@/foundation/units/dateTime';

/**
 * A date that shows on this phone what the clocks of the zone show at that moment. Charts choose and name
 * days by such dates: the latest day of a plant is the plant's own, wherever its owner is.
 */
export function dateInZone(moment: Date, timezone: string | null | undefined): Date {
  const shown = new Date(timeInZone(moment.getTime() / 1000, timezone, 'YYYY-MM-DDTHH:mm:ss'));
  return Number.isNaN(shown.getTime()) ? moment : shown;
}
