/*
 * Wraps `SubText` with a default size, color and padding. Props of the caller replace the size and
 * color, whereas `style` is merged over the padding.
 */
import {StyleSheet} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {SubText, type SubTextProps} from '@/ui/text/SubText';

/** A small text that explains a setting. */
export const SettingNote = ({style, ...text}: SubTextProps) => (
  <SubText t12 color={ColorPalette.f707487} {...text} style={[styles.note, style]} />
);

const styles = StyleSheet.create({
  note: {paddingHorizontal: spacing.s16, paddingTop: spacing.s8, paddingBottom: spacing.s12},
});
