import {BackHandler} from 'react-native';

/**
 * Calls `goBack` when the user presses the back button of an Android phone. If it returns false, the navigator handles
 * the press. The latest listener is called first, so add this one after the navigator's own. Returns a function that
 * removes the listener.
 */
export function listenToBackButton(goBack: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', goBack);
  return () => subscription.remove();
}
