import {hide, preventAutoHideAsync} from 'expo-splash-screen';

export {hide};

/** Milliseconds. The splash screen must not hide an error forever. */
const MAX_DURATION = 10_000;

/**
 * Keeps the splash screen of the system until `hide` is called. By default, it disappears with the first view, which is
 * empty.
 */
export function keepSplashScreen() {
  void preventAutoHideAsync();
  setTimeout(hide, MAX_DURATION);
}
