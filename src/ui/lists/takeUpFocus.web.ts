/** Who uses the keys or hears the screen goes on at this control, unless they have moved on by themselves. */
import type {View} from 'react-native';

export function takeUpFocus(control: View): void {
  if (document.activeElement === document.body) control.focus();
}
