/**
 * Stores values as JSON. If the storage is full, or if the browser blocks it, a value is kept in memory until the
 * application ends.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import {secretStorageKeys, Storage} from './keys';
import {secureStore} from './secureStore';

export {Storage};

const getStore = (key: string) => (secretStorageKeys.has(key) ? secureStore : AsyncStorage);

/** Changes that the storage has not accepted, by key: the JSON text of a value, or null for a deleted value. */
const unstored = new Map<string, string | null>();

let hasFailed = false;
function warnOnce(failure: unknown) {
  if (!hasFailed)
    console.warn('The storage has failed. New values are lost when the application ends.', failure);
  hasFailed = true;
}

/** Returns the default if there is no value. Rejects if the stored text is not valid JSON. */
export async function loadDataAsync<T = any>(key: string): Promise<T | null>;
export async function loadDataAsync<T>(key: string, defaultValue: T): Promise<T>;
export async function loadDataAsync(key: string, defaultValue: unknown = null): Promise<unknown> {
  const text = unstored.has(key) ? unstored.get(key) : await readText(key);
  return text ? (JSON.parse(text) ?? defaultValue) : defaultValue;
}

const readText = (key: string): Promise<string | null> =>
  getStore(key)
    .getItem(key)
    .catch((failure: unknown) => {
      warnOnce(failure);
      return null;
    });

export async function saveDataAsync(key: string, value: unknown): Promise<void> {
  // `undefined` cannot be converted to JSON, so the stored value is deleted instead.
  if (value === undefined) return removeDataAsync(key);
  const text = JSON.stringify(value);
  try {
    await getStore(key).setItem(key, text);
    unstored.delete(key);
  } catch (failure) {
    warnOnce(failure);
    if ((await readText(key)) === text) return void unstored.delete(key);
    // Delete the earlier value. Otherwise, the next start would load it.
    await removeDataAsync(key);
    unstored.set(key, text);
  }
}

export async function removeDataAsync(key: string): Promise<void> {
  try {
    await getStore(key).removeItem(key);
    unstored.delete(key);
  } catch (failure) {
    warnOnce(failure);
    unstored.set(key, null);
  }
}
