/**
 * The application's small persistent state. Every value is kept as its JSON text. Storage can be full, and a browser
 * may refuse it: then a value holds until the application ends.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import {secretKeys, Storage} from './keys';
import {secureStore} from './secureStore';

export {Storage};

const storeOf = (key: string) => (secretKeys.has(key) ? secureStore : AsyncStorage);

/** What storage has not taken, and null for what it has not let go. */
const unstored = new Map<string, string | null>();

let hasFailed = false;
function reportFirst(failure: unknown) {
  if (!hasFailed) console.warn('Storage has failed. What it does not take holds for this run.', failure);
  hasFailed = true;
}

/** The value under the key, or the default when there is none. Fails on text that is not JSON. */
export async function loadDataAsync<T = any>(key: string): Promise<T | null>;
export async function loadDataAsync<T>(key: string, defaultValue: T): Promise<T>;
export async function loadDataAsync(key: string, defaultValue: unknown = null): Promise<unknown> {
  const text = unstored.has(key) ? unstored.get(key) : await storedText(key);
  return text ? (JSON.parse(text) ?? defaultValue) : defaultValue;
}

const storedText = (key: string): Promise<string | null> =>
  storeOf(key)
    .getItem(key)
    .catch((failure: unknown) => {
      reportFirst(failure);
      return null;
    });

export async function saveDataAsync(key: string, value: unknown): Promise<void> {
  // An absent value has no JSON text; keeping nothing is what can be read back.
  if (value === undefined) return removeDataAsync(key);
  const text = JSON.stringify(value);
  try {
    await storeOf(key).setItem(key, text);
    unstored.delete(key);
  } catch (failure) {
    reportFirst(failure);
    if ((await storedText(key)) === text) return void unstored.delete(key);
    // The next start must not find what was there before.
    await removeDataAsync(key);
    unstored.set(key, text);
  }
}

export async function removeDataAsync(key: string): Promise<void> {
  try {
    await storeOf(key).removeItem(key);
    unstored.delete(key);
  } catch (failure) {
    reportFirst(failure);
    unstored.set(key, null);
  }
}
