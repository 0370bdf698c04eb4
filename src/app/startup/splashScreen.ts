/** The picture that the system shows until the application has one of its own to show. */
import {hide, preventAutoHideAsync} from 'expo-splash-screen';

export {hide};

/** No start takes longer to draw something. What went wrong must not stay hidden behind the picture. */
const LONGEST_WAIT = 10_000;

/** Without it the system's picture goes with the first view, which is empty. */
export function keep() {
  void preventAutoHideAsync();
  setTimeout(hide, LONGEST_WAIT);
}
