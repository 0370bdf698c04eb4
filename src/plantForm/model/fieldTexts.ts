/** How the fields of a plant are written. */
import {Constant} from '@/foundation/config/constant';
import {i18nComposed, i18nt} from '@/foundation/i18n/i18n';
import {stringOfLongitudeLatitude} from '@/foundation/location/coordinates';
import {hasPosition} from '@/foundation/location/position';
import {timeInZone} from '@/foundation/units/dateTime';
import type {DictionaryEntry} from '@/store/slices/common';
import {plantFields, type FieldKey, type PlantField} from './plantFields';
import type {PlantFormValues} from './plantFormValues';

/** The time zones and currencies that the service knows. */
export type Dictionaries = {
  timezoneList: readonly DictionaryEntry[];
  currencyList: readonly DictionaryEntry[];
};

/** The code itself while nobody knows a name for it. */
const nameOf = (code: string | null | undefined, list: readonly DictionaryEntry[]) =>
  list.find(entry => entry.code === code)?.displayName ?? code;

const degrees = (value: number | string) => stringOfLongitudeLatitude(Number(value));

/** Longitude and latitude in one line. */
export const formatLocation = (location: NonNullable<PlantFormValues['location']>) =>
  hasPosition(location)
    ? `${i18nt('plant_list42')}${degrees(location.longitude)}/${i18nt('plant_list43')}${degrees(location.latitude)}`
    : '';

export function formatFormFieldValue(
  key: FieldKey,
  values: PlantFormValues,
  {timezoneList, currencyList}: Dictionaries,
): string {
  switch (key) {
    case 'location':
      return values.location ? formatLocation(values.location) : '';
    case 'region':
      return values.region?.map(({name}) => name || Constant.NO_DATA_SHOW).join('/') ?? '';
    case 'timezone':
      return nameOf(values.timezone, timezoneList) ?? '';
    case 'currency':
      return nameOf(values.currency, currencyList) ?? '';
    case 'startOperatingTime':
      return values.startOperatingTime
        ? timeInZone(values.startOperatingTime, values.timezone, 'YYYY-MM-DD')
        : '';
    default:
      return String(values[key] ?? '');
  }
}

/** What an amount is counted in, such as EUR/kWh; empty while the currency is not known. */
export function moneyUnitOf(key: FieldKey, values: PlantFormValues, dictionaries: Dictionaries): string {
  const field: PlantField = plantFields[key];
  const currency = formatFormFieldValue('currency', values, dictionaries);
  return 'paidFor' in field && currency ? currency + field.paidFor : '';
}

export const titleOf = (key: FieldKey, unit: string | undefined = (plantFields[key] as PlantField).unit) =>
  i18nComposed(plantFields[key].title) + (unit ? `(${unit})` : '');
