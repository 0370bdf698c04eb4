/*
 * Lays out already converted values in columns of equal width, in the order of the array. They are
 * hidden from assistive technology, so whoever renders them has to provide their text in another
 * way.
 */
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {UnitValueText} from '@/ui/text/UnitValueText';
import type {PlantValue} from './getPlantValues';

/**
 * `style` is applied after the row's own style and can therefore override it, for example to add a
 * column gap.
 */
type PlantValuesProps = {values: PlantValue[]; style?: StyleProp<ViewStyle>};

/** The values of a plant side by side, each above the title of its column. */
export const PlantValues = ({values, style}: PlantValuesProps) => (
  <View aria-hidden style={[styles.row, style]}>
    {values.map(({key, title, value}) => (
      <View key={key} style={styles.column}>
        <UnitValueText value={value} />
        <SubText t12 numberOfLines={2} color={ColorPalette.f707487} style={styles.title}>
          {title}
        </SubText>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row'},
  column: {flex: 1},
  title: {marginTop: spacing.s4},
});
