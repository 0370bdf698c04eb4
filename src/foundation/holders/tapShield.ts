/**
 * `raise` blocks all taps for `DOUBLE_TAP` milliseconds. Without it, the second tap of a double tap could press a
 * control that the first tap has brought under the finger.
 */
export const tapShieldRef: {current: {raise(): void} | null} = {current: null};

/** The longest time between the two taps of a double tap, in milliseconds. */
export const DOUBLE_TAP = 300;
