/** A touch area that takes one press a second, so that a double tap does not open a screen twice. */
import type {Ref} from 'react';
import {TouchableOpacity, type TouchableOpacityProps, type View} from 'react-native';
import {useSinglePress} from './useSinglePress';

type SubTouchableOpacityProps = TouchableOpacityProps & {
  ref?: Ref<View>;
  /** For ticks and legends: see `useSinglePress`. */
  isSteady?: boolean;
};

export const SubTouchableOpacity = ({
  onPress,
  isSteady,
  accessibilityRole = 'button',
  ...rest
}: SubTouchableOpacityProps) => (
  <TouchableOpacity
    accessibilityRole={accessibilityRole}
    {...rest}
    onPress={useSinglePress(onPress, isSteady)}
  />
);
