/**
 * Keeps focus in the area in front: the screens, or the dialog that covers them. On phones the keyboard closes
 * when a dialog opens, and a screen reader goes on inside it.
 */
import {useEffect, useRef} from 'react';
import {AccessibilityInfo, Keyboard, type View} from 'react-native';

export function useAreaFocus(isCovered: boolean, isDialog: boolean) {
  const area = useRef<View>(null);
  useEffect(() => {
    if (!isDialog || isCovered) return;
    Keyboard.dismiss();
    if (area.current) AccessibilityInfo.sendAccessibilityEvent(area.current, 'focus');
  }, [isCovered, isDialog]);
  return area;
}
