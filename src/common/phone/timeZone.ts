/** The time zone that the phone is set to. */
import {DeviceManager, NativeNavigateModule} from '@/foundation/platform/nativeModules';
import {isiOS} from '@/theme/screen';

/** Calls back once, with the empty text when the phone has no time zone. */
export async function getCurrentTimezoneCode(callback: (timeZone: string) => void) {
  const timeZone = await (isiOS() ? DeviceManager : NativeNavigateModule).getCurrentTimezoneCode();
  callback(timeZone || '');
}
