/*
 * Draws one row of a list in which options are ticked, with an icon and a text of at most two
 * lines. The row keeps no state: `selected` sets both the icon and what screen readers announce,
 * and a press only calls `onPress`. The tick therefore changes only when the parent passes a new
 * `selected`.
 */
import {StyleSheet} from 'react-native';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {UnthrottledTouchable} from '@/ui/widgets/unthrottledTouchables';

type CheckOptionRowProps = {content: string; selected: boolean; onPress: () => void};

/** A list row with a checkbox. */
export const CheckOptionRow = ({content, selected, onPress}: CheckOptionRowProps) => (
  <UnthrottledTouchable
    accessibilityRole="checkbox"
    aria-checked={selected}
    activeOpacity={0.6}
    onPress={onPress}
    style={styles.row}
  >
    <Icon
      name={selected ? 'frame-agree' : 'frame-disagree'}
      size={scaleSize(20)}
      color={ThemePalette.themeColor}
    />
    <SubText t14 numberOfLines={2} style={styles.text}>
      {content}
    </SubText>
  </UnthrottledTouchable>
);

/**
 * The row is at least as high as `touchTarget`, even with a single line of text.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s12,
    minHeight: Math.max(touchTarget, spacing.s48),
    paddingHorizontal: spacing.s16,
    paddingVertical: spacing.s8,
    backgroundColor: ColorPalette.white,
  },
  text: {flex: 1},
});
