/** A touch area that takes one press a second, so that a double tap does not open a screen twice. */
import {useRef} from 'react';
import {TouchableOpacity, type GestureResponderEvent, type TouchableOpacityProps} from 'react-native';

const QUIET_TIME = 1000;

export function SubTouchableOpacity({onPress, accessibilityRole = 'button', ...rest}: TouchableOpacityProps) {
  const lastPressTime = useRef(0);

  const press = (event: GestureResponderEvent) => {
    const now = Date.now();
    if (lastPressTime.current && Math.abs(now - lastPressTime.current) <= QUIET_TIME) return;
    lastPressTime.current = now;
    onPress?.(event);
  };

  return <TouchableOpacity accessibilityRole={accessibilityRole} {...rest} onPress={onPress && press} />;
}
