/** The position of the phone, from the location service of the system. */
import type {Position} from '@/foundation/location/position';

// Imported at the first use, to keep the start fast.
const loadLocationPackage = () => import('expo-location');

export const isLocationServiceOn = async (): Promise<boolean> =>
  (await loadLocationPackage()).hasServicesEnabledAsync();

type SearchOptions = {
  /** `High` is accurate to ten metres, `Balanced` to a hundred. */
  accuracy: 'High' | 'Balanced';
  /** Milliseconds. */
  timeOut: number;
};

/**
 * The accuracy and the timeout are chosen for use indoors, where a phone may need ten seconds and finds no exact
 * position.
 */
const defaultOptions: SearchOptions = {accuracy: 'Balanced', timeOut: 12_000};

/** The maximum age of the last known position, in milliseconds. The user has rarely moved far in this time. */
const MAX_POSITION_AGE = 10 * 60_000;

/**
 * Returns the current position or, if none is found in time, the last known one. Returns undefined if that one is too
 * old, or if the application may not access the position.
 */
export async function findSystemPosition({accuracy, timeOut} = defaultOptions): Promise<
  Position | undefined
> {
  const {Accuracy, enableNetworkProviderAsync, getCurrentPositionAsync, getLastKnownPositionAsync} =
    await loadLocationPackage();
  let timer: ReturnType<typeof setTimeout> | undefined;
  try {
    // Android may prompt the user to switch on its location service. The timeout starts after that. If the user
    // declines, satellites may still find the position.
    await enableNetworkProviderAsync().catch(() => undefined);
    const timeoutPassed = new Promise<undefined>(resolve => {
      timer = setTimeout(() => resolve(undefined), timeOut);
    });
    const search = getCurrentPositionAsync({
      accuracy: Accuracy[accuracy],
      mayShowUserSettingsDialog: false,
    }).catch(() => undefined);
    const position =
      (await Promise.race([search, timeoutPassed])) ??
      (await getLastKnownPositionAsync({maxAge: MAX_POSITION_AGE}));
    return position ? {latitude: position.coords.latitude, longitude: position.coords.longitude} : undefined;
  } catch {
    return undefined;
  } finally {
    clearTimeout(timer);
  }
}
