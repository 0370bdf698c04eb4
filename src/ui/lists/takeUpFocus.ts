/** A screen reader goes on at this control. */
import {AccessibilityInfo, type View} from 'react-native';

export const takeUpFocus = (control: View) => AccessibilityInfo.sendAccessibilityEvent(control, 'focus');
