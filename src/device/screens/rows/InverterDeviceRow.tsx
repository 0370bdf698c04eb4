/** An inverter in a list, with what it gives now and what it has made today. */
import {StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {convert, VarType, type UnitValue} from '@/foundation/units/units';
import {UnitText} from '@/home/screens/UnitText';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {DeviceRow, type DeviceRowProps} from './DeviceRow';

/**
 * Both amounts may be missing or be text, and are expected in the units given below, before any
 * conversion for display.
 */
type InverterDeviceRowProps = DeviceRowProps & {
  /** W */
  generationPower?: number | string | null;
  /** kWh */
  generation?: number | string | null;
};

/**
 * Takes out the two amounts and passes all the other props on to `DeviceRow`, which receives the
 * values as its children.
 */
export const InverterDeviceRow = ({generationPower, generation, ...row}: InverterDeviceRowProps) => (
  <DeviceRow {...row}>
    <View style={styles.values}>
      <Value
        value={convert(generationPower, VarType.POWER)}
        title={i18nt('DeviceListItemInverterView_420_1_0')}
      />
      <Value
        value={convert(generation, VarType.ENERGY)}
        title={i18nt('DeviceListItemInverterView_420_1_1')}
      />
    </View>
  </DeviceRow>
);

/**
 * `isValid` of the converted value selects the colour: the theme colour for a usable amount, grey
 * otherwise. The title stays in both cases.
 */
const Value = ({value, title}: {value: UnitValue; title: string}) => (
  <View style={styles.value}>
    <UnitText value={value} color={value.isValid ? ThemePalette.themeColor : ColorPalette.f868686} />
    <SubText t12 color={ColorPalette.f707487} numberOfLines={2}>
      {title}
    </SubText>
  </View>
);

/**
 * `pointerEvents: 'none'` lets a touch on the values go through to the row behind them. `flex: 1`
 * gives both values the same width.
 */
const styles = StyleSheet.create({
  values: {flexDirection: 'row', columnGap: spacing.s12, marginTop: spacing.s12, pointerEvents: 'none'},
  value: {flex: 1},
});
