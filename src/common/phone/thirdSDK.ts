/** Starts the outside SDKs of the native part, once in a run and only after the user's consent. */
import {DeviceManager, NativeNavigateModule} from '@/foundation/platform/nativeModules';
import {checkHasInitThirdSDK, saveHasInitThirdSDK} from '@/foundation/storage/consent';
import {isiOS} from '@/theme/screen';

export async function initThirdSDK(): Promise<boolean> {
  if (await checkHasInitThirdSDK()) return true;
  const isStarted = await (isiOS() ? DeviceManager : NativeNavigateModule).initThirdSDK();
  await saveHasInitThirdSDK(isStarted);
  return isStarted;
}
