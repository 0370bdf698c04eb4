import type {View} from 'react-native';

/** Moves the focus to this control, unless the user has already focused another one. */
export function moveFocusTo(control: View): void {
  if (document.activeElement === document.body) control.focus();
}
