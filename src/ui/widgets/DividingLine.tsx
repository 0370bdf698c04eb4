/*
 * Draws a line whose direction sets its thickness, while its length comes from stretching across
 * the parent.
 */
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {ColorPalette} from '@/theme/palette';

type DividingLineProps = {isHorizontal?: boolean; style?: StyleProp<ViewStyle>};

/** The thinnest line that the screen can show, horizontal or vertical. */
export const DividingLine = ({isHorizontal = true, style}: DividingLineProps) => (
  <View style={[styles.line, isHorizontal ? styles.horizontal : styles.vertical, style]} />
);

/**
 * `stretch` works across the parent's main axis, so a vertical line fills the height of a row.
 */
const styles = StyleSheet.create({
  line: {alignSelf: 'stretch', backgroundColor: ColorPalette.divideLine},
  horizontal: {height: StyleSheet.hairlineWidth},
  vertical: {width: StyleSheet.hairlineWidth},
});
