import AsyncStorage from '@react-native-async-storage/async-storage';
import {saveHasInitThirdSDK} from './consent';
import {secretKeys} from './keys';
import {secureStore} from './secureStore';
import {clearTokens} from './tokens';

/**
 * Deletes the tokens and login data of a former installation. An iPhone keeps them when the user deletes the
 * application, so a later owner of the phone could open the account. Never rejects.
 */
export async function deleteFormerSecrets(): Promise<void> {
  try {
    // This storage is deleted with the application, and each start saves something in it.
    const isFirstStart = (await AsyncStorage.getAllKeys()).length === 0;
    if (!isFirstStart) return;
    await Promise.all([...secretKeys].map(secureStore.removeItem));
    await clearTokens();
    await saveHasInitThirdSDK(false);
  } catch (failure) {
    console.error('The tokens of a former installation could not be deleted.', failure);
  }
}
