/*
 * Draws an energy total as a title line, a horizontal bar with one coloured segment per share, and
 * a legend line per share. The same `shares` list feeds the bar and the legend, so both have the
 * same order and colours. Energies arrive as finished text, whereas the ratios are still raw,
 * because they serve both as segment widths and as legend text.
 */
import {StyleSheet, View} from 'react-native';
import {Constant} from '@/foundation/config/constant';
import {convert, VarType} from '@/foundation/units/units';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';

export type EnergyShare = {
  /**
   * Also the React key of the segment and of the legend line, so titles must be unique within one
   * bar.
   */
  title: string;
  /** The energy of this part, with its unit. */
  value: string;
  /** Undefined if unknown. */
  percent?: number | string;
  /**
   * Fills the segment and the small square in the legend, which is what links the two for the
   * user.
   */
  color: string;
};

/**
 * The shares need not add up to 100 per cent: an unknown ratio gets a segment of zero width, and
 * uncovered space shows the background of the bar.
 */
type ShareBarProps = {title: string; value: string; shares: readonly EnergyShare[]};

/** A bar that is divided into the parts of an energy total, with a legend below. */
export const EnergyShareBar = ({title, value, shares}: ShareBarProps) => (
  <View style={styles.block}>
    <View style={styles.row}>
      <SubText t13 color={ColorPalette.f686666} style={styles.title}>
        {title}
      </SubText>
      <SubText t14 color={ColorPalette.black}>
        {value}
      </SubText>
    </View>
    <View style={styles.bar}>
      {shares.map(({title: name, percent, color}) => (
        <View key={name} style={{width: `${Number(percent ?? 0)}%`, backgroundColor: color}} />
      ))}
    </View>
    {shares.map(share => (
      <View key={share.title} style={styles.row}>
        <View style={[styles.mark, {backgroundColor: share.color}]} />
        <SubText t12 color={ColorPalette.f686666} style={styles.title}>
          {share.title}
        </SubText>
        <SubText t14 color={ColorPalette.f9B9999}>
          {convert(share.percent, VarType.PERCENT).toString() ?? Constant.NO_DATA_SHOW}
        </SubText>
        <SubText t14 color={ColorPalette.black}>
          {share.value}
        </SubText>
      </View>
    ))}
  </View>
);

/**
 * `overflow: 'hidden'` clips the square segments to the rounded ends of the bar, and cuts off
 * whatever extends past its width.
 */
const styles = StyleSheet.create({
  block: {margin: spacing.s16, rowGap: spacing.s12},
  row: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s8},
  title: {flex: 1},
  bar: {
    flexDirection: 'row',
    height: scaleSize(8),
    borderRadius: scaleSize(4),
    backgroundColor: ColorPalette.backgroundColor,
    overflow: 'hidden',
  },
  mark: {width: scaleSize(12), height: scaleSize(12), borderRadius: scaleSize(2)},
});
