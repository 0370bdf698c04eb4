/**
 * Checks a whole plant form before it is sent and stops at the first field that something is wrong with. Errors must be
 * mended. What is merely unlikely is suggested, and each kind of suggestion can be ignored.
 */
import type {MessageKey} from '@/catalogue';
import {checkShouldShowTheoryConsumeProportion} from '@/domain/plants/meteredUse';
import {checkIsVaildNMI, checkShouldShowNMI} from '@/domain/plants/nmi';
import {isSameRegion, type PlantArea} from '@/domain/plants/plantRegion';
import {normalizeNumberSeparator} from '@/foundation/text/numberFilters';
import type {FieldKey} from './plantFields';
import type {PlantFormValues} from './plantFormValues';

export const PLANT_FORM_FIELD_RESULT_CODE = {
  passed: 0,
  error: -1,
  suggestLocation: -3,
  suggestRegion: -4,
  suggestKwpLarge: -5,
  suggestKwp: -6,
} as const;

export type ResultCode = (typeof PLANT_FORM_FIELD_RESULT_CODE)[keyof typeof PLANT_FORM_FIELD_RESULT_CODE];

export type PlantFormFieldResult = {
  code: ResultCode;
  key?: FieldKey;
  /** How far down the form the field stands on the design. On a screen the page has to measure. */
  position?: number;
};

const {passed, error, suggestLocation, suggestRegion, suggestKwpLarge, suggestKwp} =
  PLANT_FORM_FIELD_RESULT_CODE;

const suggestions: Partial<Record<ResultCode, MessageKey>> = {
  [suggestLocation]: 'creat_plant137',
  [suggestRegion]: 'creat_plant138',
  [suggestKwpLarge]: 'creat_plant159',
  [suggestKwp]: 'creat_plant139',
};

/** What is suggested; nothing for an error. */
export const suggestionOf = (code: ResultCode) => suggestions[code];

const positions: Partial<Record<FieldKey, number>> = {
  name: 86,
  location: 138,
  region: 190,
  address: 242,
  installedCapacity: 294,
  nmi: 346,
};

/** In kWp; more whole digits make a gigawatt. */
const MOST_USUAL_DIGITS = 6;

const isBlank = (text: unknown) => !String(text ?? '').trim();

/** True for an empty field as well. Pasted text can contain more than the number, such as `0.08 /kWh`. */
const isOptionalNumber = (value: string | number | null | undefined) =>
  !Number.isNaN(Number(normalizeNumberSeparator(value ?? '')));

type Check = {key: FieldKey; code: ResultCode; fails: () => boolean};

/** `found` are the areas around the position, as far as they could be found. */
export function validateFormField(
  values: PlantFormValues,
  ignored: readonly ResultCode[] = [],
  found?: readonly PlantArea[],
): PlantFormFieldResult {
  const {region = []} = values;
  const capacity = normalizeNumberSeparator(values.installedCapacity) ?? '';
  const [wholeDigits = '', decimals] = String(capacity).split('.');

  const checks: Check[] = [
    {key: 'name', code: error, fails: () => isBlank(values.name)},
    {key: 'location', code: error, fails: () => !values.location},
    {key: 'region', code: error, fails: () => region.length === 0},
    {key: 'address', code: error, fails: () => isBlank(values.address)},
    {key: 'installedCapacity', code: error, fails: () => !(Number(capacity) > 0)},
    {
      key: 'nmi',
      code: error,
      fails: () => checkShouldShowNMI(region[0]?.id) && !checkIsVaildNMI(values.nmi),
    },
    ...(['type', 'gridInterconnectionType', 'currency', 'startOperatingTime'] as const).map(key => ({
      key,
      code: error,
      fails: () => !values[key],
    })),
    {
      key: 'theoryConsumeProportion',
      code: error,
      fails: () =>
        checkShouldShowTheoryConsumeProportion(values.gridInterconnectionType) &&
        !isOptionalNumber(values.theoryConsumeProportion),
    },
    {key: 'mergeElectricPrice', code: error, fails: () => !isOptionalNumber(values.mergeElectricPrice)},
    {
      key: 'location',
      code: suggestLocation,
      fails: () => found !== undefined && !isSameRegion(found, region),
    },
    {
      key: 'region',
      code: suggestRegion,
      fails: () => region.length < Number(region.at(-1)?.totalLevel ?? 0),
    },
    {
      key: 'installedCapacity',
      code: suggestKwpLarge,
      fails: () => wholeDigits.length > MOST_USUAL_DIGITS,
    },
    {key: 'installedCapacity', code: suggestKwp, fails: () => decimals === undefined},
  ];
  const failed = checks.find(({code, fails}) => !ignored.includes(code) && fails());
  return failed ? {code: failed.code, key: failed.key, position: positions[failed.key]} : {code: passed};
}
