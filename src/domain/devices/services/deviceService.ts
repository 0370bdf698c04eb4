/** Devices of the monitoring service: one function for each endpoint, each answering as the client does. */
export * from './deviceLibrary';
export * from './deviceOrders';
export * from './deviceValues';
export * from './loggers';
export * from './meters';
export * from './plantDevices';
