/** New firmware for devices. */
export const firmwareEffects = {};
