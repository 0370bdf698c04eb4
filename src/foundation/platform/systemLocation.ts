/** Where this phone is, from the positioning that the platform offers to every application. */
import type {Position} from '@/foundation/location/position';

// Loaded when the first position is asked for.
const positioning = () => import('expo-location');

export const isLocationServiceOn = async (): Promise<boolean> =>
  (await positioning()).hasServicesEnabledAsync();

type Search = {
  /** To ten metres, or to a hundred. */
  accuracy: 'High' | 'Balanced';
  /** In milliseconds. */
  timeOut: number;
};

/** Indoors a phone may need about ten seconds, and knows no exact position after that either. */
const patientSearch: Search = {accuracy: 'Balanced', timeOut: 12_000};

/** In milliseconds. Whoever asks where he is has rarely gone far in that time. */
const STILL_THERE = 10 * 60_000;

/** The last known position when none is found in time. Nothing when that is old, or may not be known. */
export async function takeFix({accuracy, timeOut} = patientSearch): Promise<Position | undefined> {
  const {Accuracy, enableNetworkProviderAsync, getCurrentPositionAsync, getLastKnownPositionAsync} =
    await positioning();
  let timer: ReturnType<typeof setTimeout> | undefined;
  try {
    // Android may ask whether to switch its positioning on, and the user takes the time that it takes. Who refuses may
    // still be found by satellites.
    await enableNetworkProviderAsync().catch(() => undefined);
    const isLate = new Promise<undefined>(resolve => {
      timer = setTimeout(() => resolve(undefined), timeOut);
    });
    const search = getCurrentPositionAsync({
      accuracy: Accuracy[accuracy],
      mayShowUserSettingsDialog: false,
    }).catch(() => undefined);
    const fix =
      (await Promise.race([search, isLate])) ?? (await getLastKnownPositionAsync({maxAge: STILL_THERE}));
    return fix ? {latitude: fix.coords.latitude, longitude: fix.coords.longitude} : undefined;
  } catch {
    return undefined;
  } finally {
    clearTimeout(timer);
  }
}
