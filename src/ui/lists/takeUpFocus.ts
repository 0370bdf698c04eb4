import {AccessibilityInfo, type View} from 'react-native';

/** Moves the screen reader to this control. */
export const takeUpFocus = (control: View) => AccessibilityInfo.sendAccessibilityEvent(control, 'focus');
