import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {ColorPalette} from '@/theme/palette';

/** A vertical line between two items of a row, as high as the row. */
export const VerticalSeparator = ({style}: {style?: StyleProp<ViewStyle>}) => (
  <View style={[styles.line, style]} />
);

const styles = StyleSheet.create({
  line: {width: 1, alignSelf: 'stretch', backgroundColor: ColorPalette.divideLine},
});
