/** Titles, values and units of the plant form's fields, as texts. */
import {Constant} from '@/foundation/config/constant';
import {i18nt, translateDynamicKey} from '@/foundation/i18n/i18n';
import {stringOfLongitudeLatitude} from '@/foundation/location/coordinates';
import {hasPosition} from '@/foundation/location/position';
import {formatInZone} from '@/foundation/units/dateTime';
import type {DictionaryEntry} from '@/store/slices/common';
import {type FieldKey, type PlantField, plantFields} from './plantFields';
import type {PlantFormValues} from './plantFormValues';

/** All time zones and currencies with their names. The lists are empty until they are loaded. */
export type Dictionaries = {
  timezoneList: readonly DictionaryEntry[];
  currencyList: readonly DictionaryEntry[];
};

/** Returns the code itself if the list does not contain it. */
const getDisplayName = (code: string | null | undefined, list: readonly DictionaryEntry[]) =>
  list.find(entry => entry.code === code)?.displayName ?? code;

const formatDegrees = (value: number | string) => stringOfLongitudeLatitude(Number(value));

/** Returns a text such as `Longitude11°30'/Latitude48°15'`, or an empty one if the coordinates are unknown. */
export const formatLocation = (location: NonNullable<PlantFormValues['location']>) =>
  hasPosition(location)
    ? `${i18nt('plant_list42')}${formatDegrees(location.longitude)}/${i18nt('plant_list43')}${formatDegrees(location.latitude)}`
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
      return getDisplayName(values.timezone, timezoneList) ?? '';
    case 'currency':
      return getDisplayName(values.currency, currencyList) ?? '';
    case 'startOperatingTime':
      return values.startOperatingTime
        ? formatInZone(values.startOperatingTime, values.timezone, 'YYYY-MM-DD')
        : '';
    default:
      return String(values[key] ?? '');
  }
}

/**
 * Returns the unit of an amount of money, such as `EUR/kWh`. Empty for all other fields, and as long as no currency is
 * selected.
 */
export function getMoneyUnit(key: FieldKey, values: PlantFormValues, dictionaries: Dictionaries): string {
  const field: PlantField = plantFields[key];
  const currency = formatFormFieldValue('currency', values, dictionaries);
  return 'currencySuffix' in field && currency ? currency + field.currencySuffix : '';
}

/** Returns the title of a field with its unit, such as `Installed capacity(kWp)`. */
export const getFieldTitle = (
  key: FieldKey,
  unit: string | undefined = (plantFields[key] as PlantField).unit,
) => translateDynamicKey(plantFields[key].title) + (unit ? `(${unit})` : '');
