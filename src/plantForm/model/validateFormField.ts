import type {MessageKey} from '@/catalogue';
import {checkShouldShowTheoryConsumeProportion} from '@/domain/plants/gridTypeChecks';
import {checkIsVaildNMI, checkShouldShowNMI} from '@/domain/plants/nmi';
import {isSameRegion, type PlantArea} from '@/domain/plants/plantRegion';
import {normalizeNumberSeparator} from '@/foundation/text/numberFilters';
import type {FieldKey} from './plantFields';
import type {PlantFormValues} from './plantFormValues';

/** The user has to correct an error. A suggestion only points out an unlikely value, and can be ignored. */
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
  /**
   * The distance of the field from the top of the form, in the 375-point design. It differs on real screens, so the
   * page measures the distance instead.
   */
  position?: number;
};

const {passed, error, suggestLocation, suggestRegion, suggestKwpLarge, suggestKwp} =
  PLANT_FORM_FIELD_RESULT_CODE;

const suggestionKeys: Partial<Record<ResultCode, MessageKey>> = {
  [suggestLocation]: 'creat_plant137',
  [suggestRegion]: 'creat_plant138',
  [suggestKwpLarge]: 'creat_plant159',
  [suggestKwp]: 'creat_plant139',
};

/** Returns the message key of a suggestion, or undefined for other codes. */
export const getSuggestionMessageKey = (code: ResultCode) => suggestionKeys[code];

const positions: Partial<Record<FieldKey, number>> = {
  name: 86,
  location: 138,
  region: 190,
  address: 242,
  installedCapacity: 294,
  nmi: 346,
};

/** Digits before the decimal point of a capacity in kWp. One more would be at least 1 GW, probably a typing error. */
const MAX_PLAUSIBLE_DIGITS = 6;

const isBlank = (text: unknown) => !String(text ?? '').trim();

/**
 * The text of a number field can be invalid: `createNumberFilter` removes only the first group of invalid characters,
 * so a pasted `EUR 0.08 /kWh` becomes `0.08 /kWh`.
 */
const isEmptyOrNumber = (value: string | number | null | undefined) =>
  !Number.isNaN(Number(normalizeNumberSeparator(value ?? '')));

type Check = {key: FieldKey; code: ResultCode; fails: () => boolean};

/**
 * Checks the plant form before it is saved, and returns the first error, or else the first suggestion. `ignored`
 * contains the codes of the checks to skip. `foundAreas` are the areas around the location, and undefined if they are
 * unknown.
 */
export function validateFormField(
  values: PlantFormValues,
  ignored: readonly ResultCode[] = [],
  foundAreas?: readonly PlantArea[],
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
        !isEmptyOrNumber(values.theoryConsumeProportion),
    },
    {key: 'mergeElectricPrice', code: error, fails: () => !isEmptyOrNumber(values.mergeElectricPrice)},
    {
      key: 'location',
      code: suggestLocation,
      fails: () => foundAreas !== undefined && !isSameRegion(foundAreas, region),
    },
    {
      key: 'region',
      code: suggestRegion,
      fails: () => region.length < Number(region.at(-1)?.totalLevel ?? 0),
    },
    {
      key: 'installedCapacity',
      code: suggestKwpLarge,
      fails: () => wholeDigits.length > MAX_PLAUSIBLE_DIGITS,
    },
    {key: 'installedCapacity', code: suggestKwp, fails: () => decimals === undefined},
  ];
  const failed = checks.find(({code, fails}) => !ignored.includes(code) && fails());
  return failed ? {code: failed.code, key: failed.key, position: positions[failed.key]} : {code: passed};
}
