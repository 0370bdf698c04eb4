/**
 * The values that the service uses for types and states, with the texts and colours that screens show for them. `key`
 * is the value in requests and responses, `title` is a message key.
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
