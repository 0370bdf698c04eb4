/*
 * Draws a switch from `isOn` and keeps no state of its own. A press anywhere on the row passes the
 * opposite value to `onChange`, and the icon and the checked state change only once the parent
 * renders the row with the new `isOn`.
 */
import {StyleSheet} from 'react-native';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {UnthrottledTouchable} from './unthrottledTouchables';

type SwitchRowProps = {title: string; isOn: boolean; onChange: (isOn: boolean) => void};

/** A row with a title and a switch. */
export const SwitchRow = ({title, isOn, onChange}: SwitchRowProps) => (
  <UnthrottledTouchable
    accessibilityRole="switch"
    aria-checked={isOn}
    activeOpacity={0.75}
    onPress={() => onChange(!isOn)}
    style={styles.row}
  >
    <SubText t14 color={ColorPalette.f3E3A39} numberOfLines={2} style={styles.title}>
      {title}
    </SubText>
    {/* The icons are named after what a press does: `slide-off` shows a switch that is on. */}
    <Icon
      name={isOn ? 'slide-off' : 'slide-on'}
      size={scaleSize(40)}
      color={isOn ? ThemePalette.themeColor : ColorPalette.f92959C}
    />
  </UnthrottledTouchable>
);

/**
 * The title takes the width that the icon leaves, which keeps the icon at the right edge. The
 * height is only a minimum, so a title with two lines can make the row higher.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: scaleSize(48),
    columnGap: spacing.s12,
    paddingHorizontal: spacing.s16,
    backgroundColor: ColorPalette.white,
  },
  title: {flex: 1},
});
