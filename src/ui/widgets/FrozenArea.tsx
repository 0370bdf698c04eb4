import type {ReactNode} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {useFormFocus} from './useFormFocus';

type FrozenAreaProps = {isFrozen: boolean; style?: StyleProp<ViewStyle>; children: ReactNode};

/**
 * Disables the fields of a form while it is being saved. A change made during that time would not be part of the
 * request, and would be lost when the page closes.
 */
export function FrozenArea({isFrozen, style, children}: FrozenAreaProps) {
  const areaRef = useFormFocus(isFrozen);
  return (
    <View ref={areaRef} collapsable={false} style={[style, isFrozen && {pointerEvents: 'none'}]}>
      {children}
    </View>
  );
}
