/*
 * Shows each total with its unit above its title, using the title as the React key, so titles must
 * differ. Only null or undefined gives the placeholder, while 0 is shown as 0. The unit follows in
 * either case.
 */
import {StyleSheet, View} from 'react-native';
import {Constant} from '@/foundation/config/constant';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import type {PeriodTotalItem} from './periodTotals';

/** The totals of a period, side by side. */
export const PeriodTotalsRow = ({items}: {items: readonly PeriodTotalItem[]}) => (
  <View style={styles.row}>
    {items.map(({title, value, unit, color}) => (
      <View key={title} style={styles.item}>
        <SubText t16 bold color={color} numberOfLines={1}>
          {value ?? Constant.NO_DATA_SHOW}
          <SubText t12 bold color={color}>{` ${unit}`}</SubText>
        </SubText>
        <SubText t14 color={ColorPalette.f707487} numberOfLines={2} style={styles.title}>
          {title}
        </SubText>
      </View>
    ))}
  </View>
);

/**
 * flex: 1 gives the items equal shares whatever their text: two get half the row each.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', marginTop: spacing.s12},
  item: {flex: 1, alignItems: 'center', rowGap: scaleSize(2)},
  title: {textAlign: 'center'},
});
