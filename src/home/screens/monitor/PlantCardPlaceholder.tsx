/*
 * Draws grey blocks in the rough arrangement of a plant card, in one variant for business accounts
 * and one for the others. Both have a heading row that ends in the same two small blocks, and
 * below it a row of three value blocks. The card is hidden from screen readers, since it carries
 * no information.
 */
import {StyleSheet, View} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {PlaceholderBlock} from '@/ui/lists/PlaceholderBlock';

/**
 * Shared by both variants, so that their heading rows end alike. The fragment makes the two blocks
 * direct children of the row, whose `columnGap` then separates them.
 */
const StatusBlocks = () => (
  <>
    <PlaceholderBlock width={20} height={20} />
    <PlaceholderBlock width={20} height={20} />
  </>
);

/** A placeholder with grey blocks, shown instead of the card of a plant while the list is loading. */
export const PlantCardPlaceholder = ({isBusiness}: {isBusiness: boolean}) => (
  <View aria-hidden style={[styles.card, {minHeight: scaleSize(isBusiness ? 165 : 145)}]}>
    {isBusiness ? (
      <>
        <View style={styles.row}>
          <PlaceholderBlock width={64} height={40} />
          <PlaceholderBlock height={20} />
          <StatusBlocks />
        </View>
        <View style={[styles.row, styles.values]}>
          <PlaceholderBlock width={90} height={40} />
          <PlaceholderBlock width={90} height={40} />
          <PlaceholderBlock width={90} height={40} />
        </View>
      </>
    ) : (
      <>
        <View style={styles.row}>
          <PlaceholderBlock height={20} />
          <StatusBlocks />
        </View>
        <View style={[styles.row, styles.values]}>
          <PlaceholderBlock width={72} height={72} />
          <PlaceholderBlock width={60} height={40} />
          <PlaceholderBlock width={60} height={40} />
        </View>
      </>
    )}
  </View>
);

/**
 * The card only has a minimum height, 165 or 145 before scaling, so its blocks can still stretch
 * it.
 */
const styles = StyleSheet.create({
  card: {
    rowGap: spacing.s32,
    marginBottom: spacing.s8,
    paddingVertical: spacing.s12,
    paddingHorizontal: spacing.s16,
    backgroundColor: ColorPalette.white,
  },
  row: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s12},
  values: {justifyContent: 'space-between'},
});
