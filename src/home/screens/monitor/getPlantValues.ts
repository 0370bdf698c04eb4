/** Converts a plant's data to the values that the columns of the plant list show. */
import {Constant} from '@/foundation/config/constant';
import {formatInZone} from '@/foundation/units/dateTime';
import {toDecimal} from '@/foundation/units/decimal';
import {convert, type UnitValue, type ValueKind, VarType} from '@/foundation/units/units';
import type {PlantListParameter} from '@/store/records/plantListDefaults';
import type {PlantListRow} from '@/store/records/plantListRecord';

/**
 * Indexed by column key. A column that is missing here is converted with `VarType.DEFAULT`.
 */
const kinds: Record<string, ValueKind> = {
  generation_power: VarType.POWER,
  generation_value: VarType.ENERGY,
  generation_month: VarType.ENERGY,
  generation_upload_total_offset: VarType.ENERGY,
  installed_capacity: VarType.CAPACITY,
  generation_capacity: VarType.PERCENT,
  full_power_hours_day: VarType.HOUR,
};

export type PlantValue = {key: string; title: string; value: UnitValue};

/**
 * Keeps the order and number of the columns; a missing value still gets its entry.
 */
export const getPlantValues = (plant: PlantListRow, columns: PlantListParameter[]): PlantValue[] =>
  columns.map(column => ({key: column.key, title: column.title, value: getValue(plant, column)}));

function getValue(plant: PlantListRow, {key, value: field}: PlantListParameter) {
  // The date needs two fields of the plant, the time stamp and the time zone, so it cannot take
  // the general path below.
  if (key === 'created_date') {
    const date = formatInZone(
      plant.createdDate,
      plant.regionTimezone,
      Constant.DATE_FOMRATER.DATE_DEFAULT_SHORT,
    );
    return convert(date, VarType.DATE);
  }
  // The field to read is named by the column's `value`, not by its `key`. The casts switch off
  // type checking, so a wrong name simply yields undefined.
  const value = plant[field as keyof PlantListRow] as number | string | null | undefined;
  const kind = kinds[key] ?? VarType.DEFAULT;
  // The service sends percentages as fractions, such as 0.81 for 81 %.
  return convert(kind === VarType.PERCENT ? toDecimal(value)?.times(100).toString() : value, kind);
}
