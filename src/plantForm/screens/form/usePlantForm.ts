/** What stands in an open plant form, and what the last check has found in it. */
import {useState} from 'react';
import type {PlantArea} from '@/domain/plants/plantRegion';
import type {FieldKey} from '@/plantForm/model/plantFields';
import {
  createAddPlantFormInitValueByPlantInfo,
  createEditPlantFormInitValueByPlantInfo,
  keepSelectedDate,
  type PlantFormValues,
} from '@/plantForm/model/plantFormValues';
import {
  PLANT_FORM_FIELD_RESULT_CODE,
  validateFormField,
  type PlantFormFieldResult,
  type ResultCode,
} from '@/plantForm/model/validateFormField';
import type {PlantDetailInfo} from '@/store/records/plantRecord';

export type PlantForm = ReturnType<typeof usePlantForm>;

const {passed, error, suggestLocation} = PLANT_FORM_FIELD_RESULT_CODE;
const allSuggestions = Object.values(PLANT_FORM_FIELD_RESULT_CODE).filter(code => code < error);

export function usePlantForm(plant: PlantDetailInfo | undefined) {
  const [values, replaceValues] = useState<PlantFormValues>(() =>
    plant ? createEditPlantFormInitValueByPlantInfo(plant) : createAddPlantFormInitValueByPlantInfo(),
  );
  const setValues = (update: (now: PlantFormValues) => PlantFormValues) =>
    replaceValues(now => keepSelectedDate(now, update(now)));
  const [checked, setChecked] = useState<{result: PlantFormFieldResult; values: PlantFormValues}>();
  const [ignored, setIgnored] = useState<readonly ResultCode[]>([]);

  const check = (without: readonly ResultCode[], found?: readonly PlantArea[]) => {
    const result = validateFormField(values, without, found);
    setChecked({result, values});
    return result.code === passed;
  };

  return {
    values,
    /** Takes a function where something is found while people go on with the form. */
    setValues,
    change: (changed: Partial<PlantFormValues>) => setValues(now => ({...now, ...changed})),

    hasNoError: () => check(allSuggestions),
    /** Heeds also what is only unlikely, such as a region that is not the one found around the position. */
    isFine: (found?: readonly PlantArea[]) => check(ignored, found),
    /** What the last check has found; another record after each. */
    fault: checked?.result,
    /** A field that was changed counts as mended until the next check. So does a place that the region did not fit. */
    codeOf(key: FieldKey): ResultCode {
      if (checked?.result.key !== key) return passed;
      const {code} = checked.result;
      const mending: FieldKey[] = code === suggestLocation ? ['location', 'region'] : [key];
      const isMended = mending.some(field => values[field] !== checked.values[field]);
      return isMended || ignored.includes(code) ? passed : code;
    },
    /** For as long as the form is open. */
    ignore: (code: ResultCode) => setIgnored(codes => [...codes, code]),
  };
}
