/** The thinnest line that the screen can draw, lying or standing. */
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {ColorPalette} from '@/theme/palette';

type DividingLineProps = {isHorizontal?: boolean; style?: StyleProp<ViewStyle>};

export const DividingLine = ({isHorizontal = true, style}: DividingLineProps) => (
  <View style={[styles.line, isHorizontal ? styles.lying : styles.standing, style]} />
);

const styles = StyleSheet.create({
  line: {alignSelf: 'stretch', backgroundColor: ColorPalette.divideLine},
  lying: {height: StyleSheet.hairlineWidth},
  standing: {width: StyleSheet.hairlineWidth},
});
