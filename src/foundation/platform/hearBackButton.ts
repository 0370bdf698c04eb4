/** The phone's back button. An iPhone has none. */
import {BackHandler} from 'react-native';

/**
 * A press that `goBack` answers with false goes on to the navigator. The phone asks the latest listener first, so this
 * one has to come after the navigator's own. Returns the removal.
 */
export function hearBackButton(goBack: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', goBack);
  return () => subscription.remove();
}
