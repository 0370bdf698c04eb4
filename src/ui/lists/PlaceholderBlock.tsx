import {StyleSheet, View} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius} from '@/theme/spacing';

/** Sizes in points of the design. Without a width the block fills the rest of its row. */
type PlaceholderBlockProps = {width?: number | `${number}%`; height: number};

/** A grey block in place of a text or an image that is loading. */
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
