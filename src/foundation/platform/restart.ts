/** Starts the application anew, so that everything built at its start takes the new language or address. */
import {reloadAppAsync} from 'expo';

export const restartApp = (): Promise<void> => reloadAppAsync();
