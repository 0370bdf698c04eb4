/**
 * The service's endpoints for devices. Each function calls one endpoint and returns the result of the HTTP client.
 */
export * from './deviceLibrary';
export * from './deviceCapabilities';
export * from './deviceValues';
export * from './loggers';
export * from './meters';
export * from './plantDevices';
