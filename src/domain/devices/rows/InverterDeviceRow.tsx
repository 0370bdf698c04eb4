/*
 * Adds two values side by side to the common device row, each converted from its base unit to a
 * value with a unit for display.
 */
import {StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {convert, VarType} from '@/foundation/units/units';
import {spacing} from '@/theme/spacing';
import {DeviceRow, type DeviceRowProps} from './DeviceRow';
import {ProductionValue} from './ProductionValue';

/**
 * The two values are taken out of the props, and the rest goes to `DeviceRow` unchanged.
 */
type InverterDeviceRowProps = DeviceRowProps & {
  /** W */
  generationPower?: number | string | null;
  /** kWh */
  generation?: number | string | null;
};

/** A list row for an inverter, with its current power and its production of today. */
export const InverterDeviceRow = ({generationPower, generation, ...row}: InverterDeviceRowProps) => (
  <DeviceRow {...row}>
    <View style={styles.values}>
      <ProductionValue
        value={convert(generationPower, VarType.POWER)}
        title={i18nt('DeviceListItemInverterView_420_1_0')}
      />
      <ProductionValue
        value={convert(generation, VarType.ENERGY)}
        title={i18nt('DeviceListItemInverterView_420_1_1')}
      />
    </View>
  </DeviceRow>
);

/**
 * The values lie above the touchable surface of the row. With `none`, a tap on them still opens
 * the device.
 */
const styles = StyleSheet.create({
  values: {flexDirection: 'row', columnGap: spacing.s12, marginTop: spacing.s12, pointerEvents: 'none'},
});
