import {reloadAppAsync} from 'expo';

/** Restarts the application after a change of the language or of the environment. */
export const restartApp = (): Promise<void> => reloadAppAsync();
