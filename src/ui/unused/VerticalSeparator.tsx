/** A line between things that stand side by side, as high as their row. */
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {ColorPalette} from '@/theme/palette';

export const VerticalSeparator = ({style}: {style?: StyleProp<ViewStyle>}) => (
  <View style={[styles.line, style]} />
);

const styles = StyleSheet.create({
  line: {width: 1, alignSelf: 'stretch', backgroundColor: ColorPalette.divideLine},
});
