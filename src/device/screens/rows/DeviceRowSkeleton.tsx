/** Holds the place of a device while its list is on its way, as high as the row that will stand there. */
import {StyleSheet, View, type DimensionValue} from 'react-native';
import {checkDeviceTypeIsEqual, checkDeviceTypeIsInverter} from '@/device/deviceKinds';
import {DeviceType} from '@/foundation/enums';
import type {DeviceKind} from '@/store/deviceRecord';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';

/**
 * The width is a share of the parent, while the height is a design size that is scaled here, so
 * callers pass unscaled numbers.
 */
const Block = ({width, height}: {width: DimensionValue; height: number}) => (
  <View style={[styles.block, {width, height: scaleSize(height)}]} />
);

/**
 * Every kind gets the two lines at the top. An inverter adds two equal columns, each with a block
 * of 20 above one of 12; a meter adds one line in which the block of 32 sets the height. Without a
 * known type just the two lines remain. The placeholder is hidden from screen readers, as it holds
 * no information. A change to the height of a real row needs the same change here.
 */
export const DeviceRowSkeleton = ({deviceType}: {deviceType?: DeviceKind}) => (
  <View style={styles.card} aria-hidden>
    <Block width="40%" height={16} />
    <Block width="55%" height={12} />
    {checkDeviceTypeIsInverter(deviceType) && (
      <View style={styles.columns}>
        {[0, 1].map(column => (
          <View key={column} style={styles.column}>
            <Block width="60%" height={20} />
            <Block width="80%" height={12} />
          </View>
        ))}
      </View>
    )}
    {checkDeviceTypeIsEqual(deviceType, DeviceType.METER) && (
      <View style={[styles.columns, styles.apart]}>
        <Block width="25%" height={14} />
        <Block width="35%" height={32} />
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  card: {
    marginHorizontal: spacing.s8,
    marginBottom: spacing.s8,
    paddingHorizontal: spacing.s16,
    paddingVertical: spacing.s12,
    rowGap: spacing.s8,
    borderRadius: radius.card,
    backgroundColor: ColorPalette.white,
  },
  block: {borderRadius: radius.small, backgroundColor: ColorPalette.backgroundColor},
  columns: {flexDirection: 'row', marginTop: spacing.s4},
  column: {flex: 1, rowGap: spacing.s8},
  apart: {alignItems: 'center', justifyContent: 'space-between'},
});
