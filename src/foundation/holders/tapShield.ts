/** Takes all taps for a moment: what lies under the finger may change with a press. */
export const tapShieldRef: {current: {raise(): void} | null} = {current: null};

/** How long after a press the second half of a double tap may come, in milliseconds. */
export const DOUBLE_TAP = 300;
