/** The name under which the platform starts the application. */
export const appManifest = {name: 'oem-talvrin', displayName: 'oem-talvrin'} as const;
