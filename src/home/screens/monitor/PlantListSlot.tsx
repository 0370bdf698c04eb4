/** What stands in the place of a plant while the list loads: grey blocks where its card will have something to say. */
import {StyleSheet, View} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';

/**
 * Sizes are passed unscaled and scaled here, so a caller must not scale them as well. The width
 * 'auto' makes the block fill what its neighbours in the row leave.
 */
const Block = ({width, height}: {width: number | 'auto'; height: number}) => (
  <View
    style={[
      styles.block,
      {height: scaleSize(height)},
      width === 'auto' ? styles.wide : {width: scaleSize(width)},
    ]}
  />
);

/**
 * Returns a fragment rather than a view, so that both blocks become direct children of the row and
 * get its column gap.
 */
const StatusBlocks = () => (
  <>
    <Block width={20} height={20} />
    <Block width={20} height={20} />
  </>
);

/**
 * Both variants have a row of heading blocks above a row of value blocks. The 72 by 72 block has
 * the size of the image in `PlantListCell4C`, so the two should change together.
 */
export const PlantListSlot = ({isBusiness}: {isBusiness: boolean}) => (
  <View aria-hidden style={[styles.card, {minHeight: scaleSize(isBusiness ? 165 : 145)}]}>
    {isBusiness ? (
      <>
        <View style={styles.row}>
          <Block width={64} height={40} />
          <Block width="auto" height={20} />
          <StatusBlocks />
        </View>
        <View style={[styles.row, styles.values]}>
          <Block width={90} height={40} />
          <Block width={90} height={40} />
          <Block width={90} height={40} />
        </View>
      </>
    ) : (
      <>
        <View style={styles.row}>
          <Block width="auto" height={20} />
          <StatusBlocks />
        </View>
        <View style={[styles.row, styles.values]}>
          <Block width={72} height={72} />
          <Block width={60} height={40} />
          <Block width={60} height={40} />
        </View>
      </>
    )}
  </View>
);

/**
 * `wide` relies on the horizontal direction of `row`: in a column, `flex: 1` would stretch the
 * height instead.
 */
const styles = StyleSheet.create({
  card: {
    rowGap: spacing.s32,
    marginBottom: spacing.s8,
    padding: spacing.s12,
    backgroundColor: ColorPalette.white,
  },
  row: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s12},
  values: {justifyContent: 'space-between', paddingRight: spacing.s12},
  block: {borderRadius: radius.small, backgroundColor: ColorPalette.fF2F3F7},
  wide: {flex: 1},
});
