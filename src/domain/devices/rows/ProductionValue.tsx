/*
 * Shows a converted value above its title, in the theme color if it is valid and in grey if not.
 */
import {StyleSheet, View} from 'react-native';
import type {UnitValue} from '@/foundation/units/unitValue';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {SubText} from '@/ui/text/SubText';
import {UnitValueText} from '@/ui/text/UnitValueText';

/** The power or the production of an inverter, with its title below. */
export const ProductionValue = ({value, title}: {value: UnitValue; title: string}) => (
  <View style={styles.value}>
    <UnitValueText value={value} color={value.isValid ? ThemePalette.themeColor : ColorPalette.f868686} />
    <SubText t12 color={ColorPalette.f707487} numberOfLines={2}>
      {title}
    </SubText>
  </View>
);

/**
 * Values in the same row share its width equally, so two of them get half each, whatever their
 * length.
 */
const styles = StyleSheet.create({value: {flex: 1}});
