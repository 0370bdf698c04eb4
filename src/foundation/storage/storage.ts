/** The application's small persistent state. Every value is kept as its JSON text. */
import AsyncStorage from '@react-native-async-storage/async-storage';
import {secretKeys, Storage} from './keys';
import {secureStore} from './secureStore';

export {Storage};

const storeOf = (key: string) => (secretKeys.has(key) ? secureStore : AsyncStorage);

/** The value under the key, or the default when there is none. Fails on text that is not JSON. */
export async function loadDataAsync<T = any>(key: string): Promise<T | null>;
export async function loadDataAsync<T>(key: string, defaultValue: T): Promise<T>;
export async function loadDataAsync(key: string, defaultValue: unknown = null): Promise<unknown> {
  const text = await storeOf(key).getItem(key);
  return text ? (JSON.parse(text) ?? defaultValue) : defaultValue;
}

export async function saveDataAsync(key: string, value: unknown): Promise<void> {
  // An absent value has no JSON text; keeping nothing is what can be read back.
  if (value === undefined) return removeDataAsync(key);
  await storeOf(key).setItem(key, JSON.stringify(value));
}

export async function removeDataAsync(key: string): Promise<void> {
  await storeOf(key).removeItem(key);
}
