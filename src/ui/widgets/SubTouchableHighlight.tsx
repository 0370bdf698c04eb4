/** A row that lights up under the finger. Of two taps it takes the first one, like a `SubTouchableOpacity`. */
import type {Ref} from 'react';
import {TouchableHighlight, type TouchableHighlightProps, type View} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {useSinglePress} from './useSinglePress';

export const SubTouchableHighlight = ({
  onPress,
  'aria-checked': isChecked,
  'aria-busy': isBusy,
  ...rest
}: TouchableHighlightProps & {ref?: Ref<View>}) => (
  <TouchableHighlight
    accessibilityRole="button"
    underlayColor={ColorPalette.selectColor}
    aria-checked={isChecked}
    aria-busy={isBusy}
    // On phones this touch area knows no other states.
    accessibilityState={{checked: isChecked, busy: isBusy}}
    {...rest}
    onPress={useSinglePress(onPress, {isReadySoon: true})}
  />
);
