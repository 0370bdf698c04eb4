import AsyncStorage from '@react-native-async-storage/async-storage';
import {saveHasInitThirdSDK} from './consent';
import {secretStorageKeys} from './keys';
import {secureStore} from './secureStore';
import {clearTokens} from './tokens';

/**
 * Deletes the tokens and login data of a former installation. An iPhone keeps them when the user deletes the
 * application, so a later owner of the phone could open the account. Never rejects.
 */
export async function deleteFormerSecrets(): Promise<void> {
  try {
    // `AsyncStorage` is deleted together with the application, and the first start saves a value in it. It is therefore
    // empty only at the first start.
    const isFirstStart = (await AsyncStorage.getAllKeys()).length === 0;
    if (!isFirstStart) return;
    await Promise.all([...secretStorageKeys].map(secureStore.removeItem));
    await clearTokens();
    await saveHasInitThirdSDK(false);
  } catch (failure) {
    console.error('The tokens of a former installation could not be deleted.', failure);
  }
}
