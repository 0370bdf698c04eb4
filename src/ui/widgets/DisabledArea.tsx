import type {ReactNode} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';
import {useRestoreFocus} from './useRestoreFocus';

type DisabledAreaProps = {isDisabled: boolean; style?: StyleProp<ViewStyle>; children: ReactNode};

/**
 * Disables the fields of a form while it is being saved. A change made during that time would not be part of the
 * request, and would be lost when the page closes.
 */
export function DisabledArea({isDisabled, style, children}: DisabledAreaProps) {
  const areaRef = useRestoreFocus(isDisabled);
  return (
    <View ref={areaRef} collapsable={false} style={[style, isDisabled && {pointerEvents: 'none'}]}>
      {children}
    </View>
  );
}
