import {useState} from 'react';
import type {PlantArea} from '@/domain/plants/plantRegion';
import type {FieldKey} from '@/plantForm/model/plantFields';
import {
  createAddPlantFormInitValueByPlantInfo,
  createEditPlantFormInitValueByPlantInfo,
  keepGridConnectionDate,
  type PlantFormValues,
} from '@/plantForm/model/plantFormValues';
import {
  PLANT_FORM_FIELD_RESULT_CODE,
  type PlantFormFieldResult,
  type ResultCode,
  validateFormField,
} from '@/plantForm/model/validateFormField';
import type {PlantDetailInfo} from '@/store/records/plantRecord';

export type PlantForm = ReturnType<typeof usePlantForm>;

const {passed, error, suggestLocation} = PLANT_FORM_FIELD_RESULT_CODE;
const allSuggestions = Object.values(PLANT_FORM_FIELD_RESULT_CODE).filter(code => code < error);

/** The state of the plant form: its values, the result of the last validation, and the ignored suggestions. */
export function usePlantForm(plant: PlantDetailInfo | undefined) {
  const [values, replaceValues] = useState<PlantFormValues>(() =>
    plant ? createEditPlantFormInitValueByPlantInfo(plant) : createAddPlantFormInitValueByPlantInfo(),
  );
  const setValues = (update: (now: PlantFormValues) => PlantFormValues) =>
    replaceValues(now => keepGridConnectionDate(now, update(now)));
  const [checked, setChecked] = useState<{result: PlantFormFieldResult; values: PlantFormValues}>();
  const [ignored, setIgnored] = useState<readonly ResultCode[]>([]);

  const check = (ignoredCodes: readonly ResultCode[], foundAreas?: readonly PlantArea[]) => {
    const result = validateFormField(values, ignoredCodes, foundAreas);
    setChecked({result, values});
    return result.code === passed;
  };

  return {
    values,
    /** Passes the current values to `update`: the user may have changed them while a request was pending. */
    setValues,
    change: (changed: Partial<PlantFormValues>) => setValues(now => ({...now, ...changed})),

    /** Marks the first field with an error. Returns true if there is none. */
    validate: () => check(allSuggestions),
    /**
     * Also checks for unlikely values, such as a region that does not contain the location. `foundAreas` are the areas
     * around the location.
     */
    validateWithSuggestions: (foundAreas?: readonly PlantArea[]) => check(ignored, foundAreas),
    /** The result of the last validation. Each validation creates a new object, even if it finds the same error. */
    validationResult: checked?.result,
    /**
     * Returns what the last validation has found for a field, and `passed` if the user has changed the field since
     * then. If the location and the region do not match, a change of either is sufficient.
     */
    getResultCode(key: FieldKey): ResultCode {
      if (checked?.result.key !== key) return passed;
      const {code} = checked.result;
      const correctingFields: FieldKey[] = code === suggestLocation ? ['location', 'region'] : [key];
      const isCorrected = correctingFields.some(field => values[field] !== checked.values[field]);
      return isCorrected || ignored.includes(code) ? passed : code;
    },
    /** Skips a kind of suggestion until the form is closed. */
    ignore: (code: ResultCode) => setIgnored(codes => [...codes, code]),
  };
}
