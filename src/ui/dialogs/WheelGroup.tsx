/*
 * Places wheels next to each other and adds the column number to their change events. The group
 * stores no selection: the parent must pass the new `index` back in `columns` after `onChange`.
 */
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {Wheel, WHEEL_HEIGHT, WHEEL_ROW_HEIGHT} from './Wheel';

export type WheelColumn = {label: string; items: readonly (string | number)[]; index: number};

type WheelGroupProps = {
  columns: readonly WheelColumn[];
  onChange: (column: number, index: number) => void;
  style?: StyleProp<ViewStyle>;
};

/** Several wheels side by side, with a band that highlights the selected row. */
export function WheelGroup({columns, onChange, style}: WheelGroupProps) {
  return (
    <View style={[styles.wheels, style]}>
      <View style={styles.band} />
      {columns.map(({label, items, index}, column) => (
        <Wheel
          key={column}
          label={label}
          items={items}
          index={index}
          onChange={chosen => onChange(column, chosen)}
        />
      ))}
    </View>
  );
}

/**
 * The band comes first in the group, so the wheels are drawn over it. With a visible height of
 * five rows, its top is (5 - 1) / 2 = 2 rows down, exactly at the middle row.
 */
const styles = StyleSheet.create({
  wheels: {flexDirection: 'row', height: WHEEL_HEIGHT, paddingHorizontal: spacing.s16},
  band: {
    position: 'absolute',
    top: (WHEEL_HEIGHT - WHEEL_ROW_HEIGHT) / 2,
    left: scaleSize(8),
    right: scaleSize(8),
    height: WHEEL_ROW_HEIGHT,
    borderRadius: radius.card,
    backgroundColor: ColorPalette.fF6F6F8,
  },
});
