/*
 * Draws a rounded, pressable chip for one filter option and provides the style of the wrapping row
 * around such chips. The chip keeps no state: `isSelected` sets its colours and its accessibility
 * state, and a press just calls `onOptionPress`. Screen readers get the plain title, while the
 * visible text goes through `allowLineBreaks`.
 */
import {StyleSheet, View} from 'react-native';
import {allowLineBreaks} from '@/foundation/text/allowLineBreaks';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {UnthrottledTouchable} from '@/ui/widgets/unthrottledTouchables';

type FilterOptionChipProps = {title?: string; isSelected?: boolean; onOptionPress: () => void};

/** An option of a filter. */
export const FilterOptionChip = ({title = '', isSelected = false, onOptionPress}: FilterOptionChipProps) => (
  <UnthrottledTouchable
    accessibilityRole="checkbox"
    accessibilityLabel={title}
    aria-checked={isSelected}
    onPress={onOptionPress}
    style={styles.place}
  >
    <View style={[styles.chip, isSelected && styles.chosen]}>
      <SubText t12 numberOfLines={2} color={isSelected ? ThemePalette.themeColor : ColorPalette.f707487}>
        {allowLineBreaks(title)}
      </SubText>
    </View>
  </UnthrottledTouchable>
);

/** Style of a container for chips, which wrap to the next line. */
export const chipRowStyle = {
  flexDirection: 'row',
  flexWrap: 'wrap',
  marginHorizontal: spacing.s16,
} as const;

/**
 * Half of it is the corner radius, which gives a chip of minimum height fully round ends. Two
 * lines of text can make the chip taller, but the radius stays the same.
 */
const HEIGHT = scaleSize(28);

const styles = StyleSheet.create({
  // The padding enlarges the touch area of the chip.
  place: {maxWidth: '100%', paddingTop: spacing.s8, paddingBottom: spacing.s4, paddingHorizontal: spacing.s4},
  chip: {
    minHeight: HEIGHT,
    justifyContent: 'center',
    paddingVertical: spacing.s4,
    paddingHorizontal: spacing.s20,
    borderRadius: HEIGHT / 2,
    backgroundColor: ColorPalette.backgroundColor,
  },
  chosen: {backgroundColor: ThemePalette.themeColor10},
});
