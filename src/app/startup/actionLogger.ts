import type {Middleware} from 'redux';
import {maskAction, maskSecrets} from './maskSecrets';

const getTime = () => new Date().toTimeString().slice(0, 8);

/** Logs every action, and the state after it, to the console. */
export const actionLogger: Middleware = store => next => action => {
  const result = next(action);
  // Only in development, because writing the whole state makes a phone slow.
  if (__DEV__) {
    console.debug('[ACTION]: ', getTime(), maskAction(action as {type: string}));
    console.debug('[STORE ]: ', getTime(), maskSecrets(store.getState()));
  }
  return result;
};
