/** A touch area that takes one press a second, so that a double tap does not open a screen twice. */
import {useRef, type Ref} from 'react';
import {
  TouchableOpacity,
  type GestureResponderEvent,
  type TouchableOpacityProps,
  type View,
} from 'react-native';

const QUIET_TIME = 1000;

type SubTouchableOpacityProps = TouchableOpacityProps & {ref?: Ref<View>};

export function SubTouchableOpacity({
  onPress,
  accessibilityRole = 'button',
  ...rest
}: SubTouchableOpacityProps) {
  const lastPressTime = useRef(0);

  const press = (event: GestureResponderEvent) => {
    const now = Date.now();
    if (lastPressTime.current && Math.abs(now - lastPressTime.current) <= QUIET_TIME) return;
    lastPressTime.current = now;
    onPress?.(event);
  };

  return <TouchableOpacity accessibilityRole={accessibilityRole} {...rest} onPress={onPress && press} />;
}
