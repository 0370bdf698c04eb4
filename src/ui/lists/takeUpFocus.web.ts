/** Who uses the keys or hears the screen goes on at this control, unless they have moved on by themselves. */
import type {View} from 'react-native';

export function takeUpFocus(control: View): void {
  // A page that has just opened may have given the focus to its heading meanwhile.
  if (document.activeElement?.matches('body, [role=heading]')) control.focus();
}
