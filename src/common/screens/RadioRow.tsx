/*
 * Draws one pressable row with its content on the left and, if selected, a tick on the right. It
 * keeps no state: the parent decides which row is selected and has to update `isSelected` after
 * `onPress`.
 */
import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

/**
 * `children` end up inside a text element, so pass a string or another text component, not a
 * layout view.
 */
type RadioRowProps = {children: ReactNode; isSelected: boolean; onPress: () => void};

/** A row of a list from which the user selects one entry. The selected row has a tick at its end. */
export const RadioRow = ({children, isSelected, onPress}: RadioRowProps) => (
  <SubTouchableOpacity
    accessibilityRole="radio"
    aria-checked={isSelected}
    onPress={onPress}
    style={styles.row}
  >
    <SubText t14 color={ColorPalette.f515561} style={styles.text}>
      {children}
    </SubText>
    {isSelected && <Icon name="option-draw" size={scaleSize(16)} color={ThemePalette.themeColor} />}
  </SubTouchableOpacity>
);

/**
 * The height is a minimum, at least `touchTarget`, so a long text can wrap and make the row
 * taller. `flex: 1` gives the text the free width and so keeps the tick at the end.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: Math.max(touchTarget, spacing.s48),
    paddingHorizontal: spacing.s16,
    paddingVertical: spacing.s12,
    backgroundColor: ColorPalette.white,
  },
  text: {flex: 1, marginRight: spacing.s8},
});
