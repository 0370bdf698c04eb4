/** Determines the position of the phone with its native module. */
import {Constant} from '@/foundation/config/constant';
import {DeviceManager, NativeLocationModule, type NativePosition} from '@/foundation/platform/nativeModules';
import {isiOS} from '@/theme/screen';

const {IS_USE_AMAP, TIME_OUT, MIN_TIME, MIN_DISTANCE_M, IS_AUTO_CONVERT_SYSTEM} = Constant.LOCATION;

/** Returns true if positions are satellite coordinates (WGS-84), which have to be converted for Chinese maps. */
export const usesSystemLocation = () => isiOS() || !IS_USE_AMAP;

/** Returns the position of the phone. Rejects if it cannot be determined. */
export async function wrapperedLocation(): Promise<NativePosition> {
  const position = await (isiOS() ? getIphonePosition() : getAndroidPosition());
  if (!position) throw new Error('The phone has found no position.');
  // Only AMap detects whether the position is in mainland China.
  return {...position, local: IS_USE_AMAP ? position.local : undefined};
}

async function getIphonePosition(): Promise<NativePosition | undefined> {
  const position = await new Promise<[number, number, string, string] | undefined>(
    resolve => void DeviceManager.callbackEvent(resolve),
  );
  if (!position) return undefined;
  const [latitude, longitude, address, local] = position;
  return {latitude, longitude, address, local: Number(local)};
}

async function getAndroidPosition(): Promise<NativePosition | undefined> {
  const nextPosition = new Promise<NativePosition | undefined>(resolve => {
    // The native module calls the listener only once, and returns no subscription. The replacement for a missing native
    // module returns one.
    const subscription: {remove(): void} | undefined = NativeLocationModule.addEventListener(position => {
      resolve(position);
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
  const position = await nextPosition;
  if (!position || IS_USE_AMAP) return position;
  return {...position, latitude: position.gpsLatitude, longitude: position.gpsLongitude};
}
