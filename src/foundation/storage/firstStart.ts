/**
 * An iPhone keeps the secrets of an application that is deleted. Whoever installs it again, perhaps on a phone that
 * was bought, must not find the account of the last owner open.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import {saveHasInitThirdSDK} from './consent';
import {secretKeys} from './keys';
import {secureStore} from './secureStore';
import {clearTokens} from './tokens';

/** Never fails. */
export async function forgetFormerInstallation(): Promise<void> {
  try {
    // This storage goes with the application, and every start leaves something in it.
    const isFirstStart = (await AsyncStorage.getAllKeys()).length === 0;
    if (!isFirstStart) return;
    await Promise.all([...secretKeys].map(secureStore.removeItem));
    await clearTokens();
    await saveHasInitThirdSDK(false);
  } catch (failure) {
    console.error('The secrets of a former installation could not be removed.', failure);
  }
}
