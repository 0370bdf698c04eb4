/** Converts temperatures into the unit that the user has selected. The service always sends Celsius. */
import type {MessageKey} from '@/catalogue';
import {Constant} from '@/foundation/config/constant';
import {createTable} from '@/foundation/enums/table';
import {loadDataAsync, saveDataAsync, Storage} from '@/foundation/storage/storage';
import {formatDecimal, toDecimal} from './decimal';

export type TempUnitItem = {
  /** The value of the user's setting in the service. */
  readonly key: number;
  readonly value: string;
  readonly title: MessageKey;
  readonly unit: string;
  readonly icon: string;
};

/** The catalogue has no texts for `title`, so screens show `unit`. */
export const TempUnit = createTable<TempUnitItem>()({
  C: {key: 1, value: 'C', title: 'temp_unit_c' as MessageKey, unit: '℃', icon: 'celsius'},
  F: {key: 2, value: 'F', title: 'temp_unit_f' as MessageKey, unit: '℉', icon: 'fahrenheit'},
});

type Celsius = number | string | null | undefined;

export const getTempUnitList = (): TempUnitItem[] => [TempUnit.C, TempUnit.F];

export const parseTempUnitByKey = (key: number | string = 1): TempUnitItem =>
  Number(key) === TempUnit.F.key ? TempUnit.F : TempUnit.C;

export const saveTempUnit2Local = (key: number | string = 1): Promise<void> =>
  saveDataAsync(Storage.TEMP_UNIT, parseTempUnitByKey(key));

export const getTempUnitFromLocal = (): Promise<TempUnitItem> =>
  loadDataAsync<TempUnitItem>(Storage.TEMP_UNIT, TempUnit.C);

/** Returns the temperature in Fahrenheit with exactly this number of decimals. */
export function convert2F(celsius: Celsius, decimals = 0): string {
  const value = toDecimal(celsius);
  return value ? formatDecimal(value.times('1.8').plus(32), decimals) : Constant.NO_DATA_SHOW;
}

/** Returns the rounded temperature in this unit. */
export function convertTempByTempUnit(
  celsius: Celsius,
  unit: TempUnitItem = TempUnit.C,
  decimals: number = Constant.DECIMAL_PLACES.TEMP,
): number | string {
  if (!toDecimal(celsius)) return Constant.NO_DATA_SHOW;
  return Number(
    unit.key === TempUnit.F.key ? convert2F(celsius, decimals) : Number(celsius).toFixed(decimals),
  );
}

/** Returns the temperature with its unit. Only Fahrenheit is rounded. */
export function convertTempByTempUnitWithUnit(
  celsius: Celsius,
  unit: TempUnitItem = TempUnit.C,
  decimals: number = Constant.DECIMAL_PLACES.TEMP,
): string {
  if (!toDecimal(celsius)) return Constant.NO_DATA_SHOW;
  return unit.key === TempUnit.F.key
    ? `${Number(convert2F(celsius, decimals))}${TempUnit.F.unit}`
    : `${Number(celsius)}${TempUnit.C.unit}`;
}

/** Returns the temperature in the unit that is stored on the phone, followed by this unit. */
export async function convertTempWithUnit(celsius: Celsius, decimals?: number): Promise<string> {
  return convertTempByTempUnitWithUnit(celsius, await getTempUnitFromLocal(), decimals);
}
