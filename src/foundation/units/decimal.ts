/**
 * Calculates with exact decimal numbers. A JavaScript number such as 1.005 is in fact slightly smaller, and would be
 * rounded to 1.00 instead of 1.01.
 */
import {Big} from 'big.js';

/** A separate constructor, so that these settings do not affect other users of the package. */
export const Decimal = Big();
Decimal.DP = 20;
Decimal.RM = Decimal.roundHalfUp;

export type RoundingMode = Big.RoundingMode;

/** Returns undefined for a missing value, and for a text that is not a number. */
export function toDecimal(value: unknown): Big | undefined {
  if (typeof value !== 'number' && typeof value !== 'string') return undefined;
  try {
    return new Decimal(value);
  } catch {
    return undefined;
  }
}

/** Formats a value with exactly this number of decimal places. Never returns "-0". */
export const formatDecimal = (
  value: Big,
  places: number,
  rounding: RoundingMode = Decimal.roundHalfUp,
): string => value.round(places, rounding).toFixed(places);
