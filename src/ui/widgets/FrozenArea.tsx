/**
 * Holds the fields of a form. They take no changes while it is being saved: what somebody corrects meanwhile would be
 * neither in what was sent nor, once the page has closed, anywhere else.
 */
import {useEffect, type ReactNode} from 'react';
import {Keyboard, View, type StyleProp, type ViewStyle} from 'react-native';
import {useAreaFocus} from '@/ui/dialogs/useAreaFocus';

type FrozenAreaProps = {isFrozen: boolean; style?: StyleProp<ViewStyle>; children: ReactNode};

export function FrozenArea({isFrozen, style, children}: FrozenAreaProps) {
  const area = useAreaFocus(isFrozen, false);
  useEffect(() => {
    if (isFrozen) Keyboard.dismiss();
  }, [isFrozen]);

  return (
    <View ref={area} collapsable={false} style={[style, isFrozen && {pointerEvents: 'none'}]}>
      {children}
    </View>
  );
}
