/** Decimal arithmetic: what is shown is rounded from the exact decimal value, not from its binary neighbour. */
import {Big} from 'big.js';

/** A constructor of our own, so that its precision is nobody else's setting. */
export const Decimal = Big();
Decimal.DP = 20;
Decimal.RM = Decimal.roundHalfUp;

export type RoundingMode = Big.RoundingMode;

/** The number as a decimal; nothing for a missing value and for what is not a number. */
export function toDecimal(value: unknown): Big | undefined {
  if (typeof value !== 'number' && typeof value !== 'string') return undefined;
  try {
    return new Decimal(value);
  } catch {
    return undefined;
  }
}

/** With exactly that many decimal places, and never as "-0". */
export const toPlaces = (value: Big, places: number, rounding: RoundingMode = Decimal.roundHalfUp): string =>
  value.round(places, rounding).toFixed(places);
