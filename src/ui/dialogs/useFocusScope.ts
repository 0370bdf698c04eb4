import {useEffect, useRef} from 'react';
import {AccessibilityInfo, Keyboard, type View} from 'react-native';

/**
 * Closes the keyboard and moves the screen reader into a dialog when the dialog opens, or when another one above it
 * closes. Does nothing if `isDialog` is false. Returns the `ref` for the view that contains the dialog or the screens.
 */
export function useFocusScope(isCovered: boolean, isDialog: boolean) {
  const area = useRef<View>(null);
  useEffect(() => {
    if (!isDialog || isCovered) return;
    Keyboard.dismiss();
    if (area.current) AccessibilityInfo.sendAccessibilityEvent(area.current, 'focus');
  }, [isCovered, isDialog]);
  return area;
}
