/**
 * Effect handlers that select the columns of the plant list. The selection is stored on the phone for the next start.
 */
import {saveDataAsync, Storage} from '@/foundation/storage/storage';
import type {Action} from '@/store/action';
import {call, put, select} from '@/store/effects/saga';
import type {PlantListParameter} from '@/store/records/plantListDefaults';

/**
 * Stores the keys of the selected columns. `saveDataAsync` encodes this JSON text a second time, which is the format
 * that older versions of the app read.
 */
const storeSelection = (keys: string[]) =>
  saveDataAsync(Storage.PLANTLIST_PARAMSELECTED_KEY, JSON.stringify(keys));

const toShownColumn = ({title, key, value}: PlantListParameter) => ({title, key, value});

/** Shows the columns with `isSelected`. The payload has to contain all columns. */
export function* savePlantParameterList({payload}: Action<{parameterList: PlantListParameter[]}>) {
  const plantParamList = payload.parameterList.map(column => ({...column}));
  const plantShownParamList = plantParamList.filter(({isSelected}) => isSelected).map(toShownColumn);
  yield* call(
    storeSelection,
    plantShownParamList.map(({key}) => key),
  );
  yield* put({type: 'savePlantParamList', payload: {plantParamList, plantShownParamList}});
}

/** Shows the columns with these keys. They keep the order of `plantParamList`. */
export function* pickPlantParameters({payload: {keys}}: Action<{keys: string[]}>) {
  yield* call(storeSelection, keys);
  const columns = yield* select(state => state.monitorList.plantParamList);
  const plantParamList = columns.map(column => ({...column, isSelected: keys.includes(column.key)}));
  const plantShownParamList = plantParamList.flatMap(column =>
    keys.filter(key => key === column.key).map(() => toShownColumn(column)),
  );
  yield* put({type: 'savePlantParamList', payload: {plantParamList, plantShownParamList}});
}

export const plantColumnEffects = {
  'EFFECT/SAVE_PLANT_PARAMETERS': savePlantParameterList,
  'EFFECT/PICK_PLANT_PARAMETERS': pickPlantParameters,
};
