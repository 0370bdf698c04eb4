/** Takes all taps for a moment: what lies under the finger may change with a press. */
export const tapShieldRef: {current: {raise(): void} | null} = {current: null};
