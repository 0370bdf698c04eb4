/** The phone's back button. */
import {BackHandler} from 'react-native';

/**
 * The latest listener is asked first. One that answers true has done the work; otherwise the screen goes
 * back. Returns the removal.
 */
export function addBackListener(listener: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
}
