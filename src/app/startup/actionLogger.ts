/** Writes every action and the state after it to the console, while the application is developed. */
import type {Middleware} from 'redux';
import {maskAction, maskSecrets} from './maskSecrets';

const time = () => new Date().toTimeString().slice(0, 8);

export const actionLogger: Middleware = store => next => action => {
  const result = next(action);
  // A released application has no reader for it, and writing the whole state slows a phone down.
  if (__DEV__) {
    console.debug('[ACTION]: ', time(), maskAction(action as {type: string}));
    console.debug('[STORE ]: ', time(), maskSecrets(store.getState()));
  }
  return result;
};
