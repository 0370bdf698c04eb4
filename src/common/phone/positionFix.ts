/** One position of this phone, from its native part. */
import {Constant} from '@/foundation/config/constant';
import {DeviceManager, NativeLocationModule, type NativeFix} from '@/foundation/platform/nativeModules';
import {isiOS} from '@/theme/screen';

const {IS_USE_AMAP, TIME_OUT, MIN_TIME, MIN_DISTANCE_M, IS_AUTO_CONVERT_SYSTEM} = Constant.LOCATION;

/** Whether positions come as satellites give them, not yet shifted to where Chinese maps have them. */
export const isSystemPositioning = () => isiOS() || !IS_USE_AMAP;

/** Fails when there is no position. */
export async function wrapperedLocation(): Promise<NativeFix> {
  const fix = await (isiOS() ? fixOfIphone() : fixOfAndroid());
  if (!fix) throw new Error('The phone knows no position.');
  // Only AMap itself knows whether a point lies in the mainland.
  return {...fix, local: IS_USE_AMAP ? fix.local : undefined};
}

async function fixOfIphone(): Promise<NativeFix | undefined> {
  const fix = await new Promise<[number, number, string, string] | undefined>(
    resolve => void DeviceManager.callbackEvent(resolve),
  );
  if (!fix) return undefined;
  const [latitude, longitude, address, local] = fix;
  return {latitude, longitude, address, local: Number(local)};
}

async function fixOfAndroid(): Promise<NativeFix | undefined> {
  const nextFix = new Promise<NativeFix | undefined>(resolve => {
    // The native part calls back once and returns nothing, unlike its stand-in.
    const subscription: {remove(): void} | undefined = NativeLocationModule.addEventListener(fix => {
      resolve(fix);
      subscription?.remove();
    });
  });
  if (!IS_USE_AMAP) {
    await NativeLocationModule.startSystemLocation({
      timeOut: TIME_OUT,
      minTime: MIN_TIME,
      minDistanceM: MIN_DISTANCE_M,
      isAutoConvertSystem: IS_AUTO_CONVERT_SYSTEM,
      needDetail: false,
    });
  }
  const fix = await nextFix;
  if (!fix || IS_USE_AMAP) return fix;
  return {...fix, latitude: fix.gpsLatitude, longitude: fix.gpsLongitude};
}
