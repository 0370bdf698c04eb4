import type {Ref} from 'react';
import {TouchableHighlight, type TouchableHighlightProps, type View} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {useSinglePress} from './useSinglePress';

/** A row that is highlighted while it is pressed. Ignores the second tap of a double tap. */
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
    // On phones `TouchableHighlight` ignores `aria-checked` and `aria-busy`.
    accessibilityState={{checked: isChecked, busy: isBusy}}
    {...rest}
    onPress={useSinglePress(onPress, {acceptsQuickRetry: true})}
  />
);
