import type {Ref} from 'react';
import {TouchableOpacity, type TouchableOpacityProps, type View} from 'react-native';
import {type PressOptions, useSinglePress} from './useSinglePress';

type SubTouchableOpacityProps = TouchableOpacityProps & PressOptions & {ref?: Ref<View>};

/** A button that accepts one press a second, so that a double tap opens a screen only once. See `useSinglePress`. */
export const SubTouchableOpacity = ({
  onPress,
  acceptsRapidPresses,
  acceptsQuickRetry,
  accessibilityRole = 'button',
  ...rest
}: SubTouchableOpacityProps) => (
  <TouchableOpacity
    accessibilityRole={accessibilityRole}
    {...rest}
    onPress={useSinglePress(onPress, {acceptsRapidPresses, acceptsQuickRetry})}
  />
);
