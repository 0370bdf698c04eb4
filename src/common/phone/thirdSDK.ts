import {DeviceManager, NativeNavigateModule} from '@/foundation/platform/nativeModules';
import {checkHasInitThirdSDK, saveHasInitThirdSDK} from '@/foundation/storage/consent';
import {isiOS} from '@/theme/screen';

/** Starts the third-party SDKs of the native application, unless they are already running. */
export async function initThirdSDK(): Promise<boolean> {
  if (await checkHasInitThirdSDK()) return true;
  const isStarted = await (isiOS() ? DeviceManager : NativeNavigateModule).initThirdSDK();
  await saveHasInitThirdSDK(isStarted);
  return isStarted;
}
