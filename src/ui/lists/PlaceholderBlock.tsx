/** A grey block where something will stand once its list has come. */
import {StyleSheet, View} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius} from '@/theme/spacing';

/** Numbers are sizes on the design. Without a width it takes the room that is left in its row. */
type PlaceholderBlockProps = {width?: number | `${number}%`; height: number};

export const PlaceholderBlock = ({width, height}: PlaceholderBlockProps) => (
  <View
    style={[
      styles.block,
      {height: scaleSize(height)},
      width === undefined ? styles.wide : {width: typeof width === 'number' ? scaleSize(width) : width},
    ]}
  />
);

const styles = StyleSheet.create({
  block: {borderRadius: radius.small, backgroundColor: ColorPalette.backgroundColor},
  wide: {flex: 1},
});
