/*
 * Lays out titled energy values as cells that wrap from row to row. Each title doubles as the
 * React key, so the titles within one list have to differ. A missing list gives an empty grid.
 */
import {StyleSheet, View} from 'react-native';
import type {RealTimeValueItem} from '@/store/records/plantEnergy';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {UnitValueText} from '@/ui/text/UnitValueText';

/** Energy values with their titles, in two columns. */
export const RealTimeValueGrid = ({datas = []}: {datas?: readonly RealTimeValueItem[]}) => (
  <View style={styles.grid}>
    {datas.map(({title, value}) => (
      <View key={title} style={styles.cell}>
        <SubText t12 color={ColorPalette.f707487} numberOfLines={2}>
          {title}
        </SubText>
        <UnitValueText isPlain value={value} />
      </View>
    ))}
  </View>
);

/**
 * Cells of half the width in a wrapping row make the two columns: a third value starts a second
 * row, alone on its left.
 */
const styles = StyleSheet.create({
  grid: {flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: spacing.s16},
  cell: {
    width: '50%',
    justifyContent: 'space-between',
    rowGap: scaleSize(2),
    paddingTop: spacing.s12,
    paddingRight: spacing.s8,
  },
});
