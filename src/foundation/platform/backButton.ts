/** The phone's back button. */
import {BackHandler} from 'react-native';
import {overlayHostRef} from '@/foundation/holders/overlayHost';

/**
 * The latest listener is asked first, but none while a dialog is open. One that answers true has done the work;
 * otherwise the screen goes back. Returns the removal.
 */
export function addBackListener(listener: () => boolean): () => void {
  const subscription = BackHandler.addEventListener(
    'hardwareBackPress',
    () => overlayHostRef.current?.pressBack() || listener(),
  );
  return () => subscription.remove();
}
