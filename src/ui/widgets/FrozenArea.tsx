/**
 * Holds the fields of a form. They take no changes while it is being saved: what somebody corrects meanwhile would be
 * neither in what was sent nor, once the page has closed, anywhere else.
 */
import type {ReactNode} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {useFormFocus} from './useFormFocus';

type FrozenAreaProps = {isFrozen: boolean; style?: StyleProp<ViewStyle>; children: ReactNode};

export function FrozenArea({isFrozen, style, children}: FrozenAreaProps) {
  const area = useFormFocus(isFrozen);
  return (
    <View ref={area} collapsable={false} style={[style, isFrozen && {pointerEvents: 'none'}]}>
      {children}
    </View>
  );
}
