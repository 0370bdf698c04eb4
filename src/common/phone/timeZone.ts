import {DeviceManager, NativeNavigateModule} from '@/foundation/platform/nativeModules';
import {isiOS} from '@/theme/screen';

/** Passes the time zone of the phone, such as `Europe/Berlin`, to the callback, or an empty text if it is unknown. */
export async function getCurrentTimezoneCode(callback: (timeZone: string) => void) {
  const timeZone = await (isiOS() ? DeviceManager : NativeNavigateModule).getCurrentTimezoneCode();
  callback(timeZone || '');
}
