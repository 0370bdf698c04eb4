/** The phone's own storage for secrets, with the operations of the key-value store. */
import {deleteItemAsync, getItemAsync, setItemAsync, WHEN_UNLOCKED_THIS_DEVICE_ONLY} from 'expo-secure-store';

/** No backup carries them to another phone. */
const options = {keychainAccessible: WHEN_UNLOCKED_THIS_DEVICE_ONLY};

export const secureStore = {
  getItem: (key: string): Promise<string | null> => getItemAsync(key),
  setItem: (key: string, text: string): Promise<void> => setItemAsync(key, text, options),
  removeItem: (key: string): Promise<void> => deleteItemAsync(key),
};
