/*
 * Draws grey bars in a card that imitates the layout of the loaded row. All types get two bars,
 * for the title and the serial number. Inverters get two more columns for power and production,
 * and meters get a line for the status and the button. If a row changes its height, this has to
 * follow, or the list jumps when the devices replace the placeholders.
 */
import {StyleSheet, View} from 'react-native';
import {checkDeviceTypeIsEqual, checkDeviceTypeIsInverter} from '@/domain/devices/deviceTypes';
import {DeviceType} from '@/foundation/enums';
import type {RawDeviceType} from '@/store/records/deviceRecord';
import {ColorPalette} from '@/theme/palette';
import {radius, spacing} from '@/theme/spacing';
import {PlaceholderBlock} from '@/ui/lists/PlaceholderBlock';

/** A placeholder for a device that is loading. It is as high as the row of a device of this type. */
export const DeviceRowSkeleton = ({deviceType}: {deviceType?: RawDeviceType}) => (
  <View style={styles.card} aria-hidden>
    <PlaceholderBlock width="40%" height={16} />
    <PlaceholderBlock width="55%" height={12} />
    {checkDeviceTypeIsInverter(deviceType) && (
      <View style={styles.columns}>
        {[0, 1].map(column => (
          <View key={column} style={styles.column}>
            <PlaceholderBlock width="60%" height={20} />
            <PlaceholderBlock width="80%" height={12} />
          </View>
        ))}
      </View>
    )}
    {checkDeviceTypeIsEqual(deviceType, DeviceType.METER) && (
      <View style={[styles.columns, styles.apart]}>
        <PlaceholderBlock width="25%" height={14} />
        <PlaceholderBlock width="35%" height={32} />
      </View>
    )}
  </View>
);

/**
 * The margins and paddings of `card` are the same as in `DeviceRow` and have to change together
 * with them. The background is set directly on the card, since there is no touchable surface here.
 */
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
  columns: {flexDirection: 'row', marginTop: spacing.s4},
  column: {flex: 1, rowGap: spacing.s8},
  apart: {alignItems: 'center', justifyContent: 'space-between'},
});
