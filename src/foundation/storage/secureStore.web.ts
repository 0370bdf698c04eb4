import AsyncStorage from '@react-native-async-storage/async-storage';
import {Storage} from './keys';

let password: string | null = null;

/**
 * Browsers have no encrypted storage. Tokens are in the ordinary storage, because they have to survive a reload. The
 * password is kept in memory only.
 */
export const secureStore = {
  getItem: async (key: string): Promise<string | null> =>
    key === Storage.LOGIN_INFO_PASSWORD ? password : AsyncStorage.getItem(key),

  async setItem(key: string, text: string): Promise<void> {
    if (key === Storage.LOGIN_INFO_PASSWORD) password = text;
    else await AsyncStorage.setItem(key, text);
  },

  async removeItem(key: string): Promise<void> {
    if (key === Storage.LOGIN_INFO_PASSWORD) password = null;
    else await AsyncStorage.removeItem(key);
  },
};
