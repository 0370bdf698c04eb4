/** The value columns of a plant, side by side. */
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import type {PlantListParameter} from '@/store/plantListDefaults';
import type {PlantListRow} from '@/store/plantListRecord';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {UnitText} from '@/ui/text/UnitText';
import {columnValueOf} from './columnValue';

type PlantValuesProps = {plant: PlantListRow; columns: PlantListParameter[]; style?: StyleProp<ViewStyle>};

export const PlantValues = ({plant, columns, style}: PlantValuesProps) => (
  <View aria-hidden style={[styles.row, style]}>
    {columns.map(column => (
      <View key={column.key} style={styles.column}>
        <UnitText value={columnValueOf(plant, column)} />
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
