/** A line across the whole width, between rows. */
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {ColorPalette} from '@/theme/palette';

export const HorizontalSeparator = ({style}: {style?: StyleProp<ViewStyle>}) => (
  <View style={[styles.line, style]} />
);

const styles = StyleSheet.create({
  // A press on it is meant for the row that it is in.
  line: {width: '100%', height: 1, backgroundColor: ColorPalette.divideLine, pointerEvents: 'none'},
});
