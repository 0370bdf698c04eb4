/** The value columns of a plant, side by side. */
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {convert, VarType, type ValueKind} from '@/foundation/units/units';
import type {PlantListParameter} from '@/store/plantListDefaults';
import type {PlantListRow} from '@/store/plantListRecord';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {UnitText} from '@/ui/text/UnitText';

const kinds: Record<string, ValueKind> = {
  generation_power: VarType.POWER,
  generation_value: VarType.ENERGY,
  generation_month: VarType.ENERGY,
  generation_upload_total_offset: VarType.ENERGY,
  installed_capacity: VarType.CAPACITY,
  generation_capacity: VarType.PERCENT,
  full_power_hours_day: VarType.HOUR,
  created_date: VarType.DATE,
};

function valueOf(plant: PlantListRow, {key, value: field}: PlantListParameter) {
  const value = plant[field as keyof PlantListRow] as number | string | null | undefined;
  const kind = kinds[key] ?? VarType.DEFAULT;
  // The service sends a fraction.
  return convert(kind === VarType.PERCENT && value != null ? Number(value) * 100 : value, kind);
}

type PlantValuesProps = {plant: PlantListRow; columns: PlantListParameter[]; style?: StyleProp<ViewStyle>};

export const PlantValues = ({plant, columns, style}: PlantValuesProps) => (
  <View style={[styles.row, style]}>
    {columns.map(column => (
      <View key={column.key} style={styles.column}>
        <UnitText value={valueOf(plant, column)} />
        <SubText t12 numberOfLines={2} color={ColorPalette.f92959C} style={styles.title}>
          {column.title}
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
