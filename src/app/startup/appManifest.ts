/** The name under which the native projects start the application. */
export const appManifest = {name: 'oem-talvrin', displayName: 'oem-talvrin'} as const;
