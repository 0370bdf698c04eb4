/** Where this phone is, from the positioning that the platform offers to every application. */
import type {Position} from '@/foundation/location/position';

// Loaded when the first position is asked for.
const positioning = () => import('expo-location');

export const isLocationServiceOn = async (): Promise<boolean> =>
  (await positioning()).hasServicesEnabledAsync();

/** Nothing when the position is not found in time, or may not be known. */
export async function takeFix(timeOut = 5000): Promise<Position | undefined> {
  const {Accuracy, getCurrentPositionAsync} = await positioning();
  let timer: ReturnType<typeof setTimeout> | undefined;
  try {
    const fix = await Promise.race([
      getCurrentPositionAsync({accuracy: Accuracy.High}),
      new Promise<undefined>(resolve => {
        timer = setTimeout(() => resolve(undefined), timeOut);
      }),
    ]);
    return fix && {latitude: fix.coords.latitude, longitude: fix.coords.longitude};
  } catch {
    return undefined;
  } finally {
    clearTimeout(timer);
  }
}
