import {AccessibilityInfo, type View} from 'react-native';

/** Moves the screen reader to this control. */
export const moveFocusTo = (control: View) => AccessibilityInfo.sendAccessibilityEvent(control, 'focus');
