import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {ColorPalette} from '@/theme/palette';

/** A line between two rows, as wide as its parent. */
export const HorizontalSeparator = ({style}: {style?: StyleProp<ViewStyle>}) => (
  <View style={[styles.line, style]} />
);

const styles = StyleSheet.create({
  // Presses on the line reach the row that contains it.
  line: {width: '100%', height: 1, backgroundColor: ColorPalette.divideLine, pointerEvents: 'none'},
});
