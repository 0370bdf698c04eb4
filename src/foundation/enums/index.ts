/**
 * The values that the monitoring service knows things by, each with the message and the colours that show it.
 * `key` is what the service sends and expects; `title` is the key of a message.
 */
export * from './alert';
export * from './app';
export * from './business';
export * from './chartQuery';
export * from './device';
export * from './meter';
export * from './periodType';
export * from './permission';
export * from './plant';
export * from './plantData';
