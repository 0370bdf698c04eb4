import {deleteItemAsync, getItemAsync, setItemAsync, WHEN_UNLOCKED_THIS_DEVICE_ONLY} from 'expo-secure-store';

/** Excludes the values from backups that are restored on another phone. */
const options = {keychainAccessible: WHEN_UNLOCKED_THIS_DEVICE_ONLY};

/** The encrypted storage of the phone, with the same functions as `AsyncStorage`. */
export const secureStore = {
  getItem: (key: string): Promise<string | null> => getItemAsync(key),
  setItem: (key: string, text: string): Promise<void> => setItemAsync(key, text, options),
  removeItem: (key: string): Promise<void> => deleteItemAsync(key),
};
