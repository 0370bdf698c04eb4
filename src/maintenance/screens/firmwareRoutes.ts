/** New firmware for devices. */
export const firmwareRoutes = {};
