/** A touch area that takes one press a second, so that a double tap does not open a screen twice. */
import type {Ref} from 'react';
import {TouchableOpacity, type TouchableOpacityProps, type View} from 'react-native';
import {useSinglePress, type PressManner} from './useSinglePress';

type SubTouchableOpacityProps = TouchableOpacityProps & PressManner & {ref?: Ref<View>};

export const SubTouchableOpacity = ({
  onPress,
  isSteady,
  isReadySoon,
  accessibilityRole = 'button',
  ...rest
}: SubTouchableOpacityProps) => (
  <TouchableOpacity
    accessibilityRole={accessibilityRole}
    {...rest}
    onPress={useSinglePress(onPress, {isSteady, isReadySoon})}
  />
);
