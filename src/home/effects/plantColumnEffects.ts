/** Which value columns the plant list shows. The phone remembers them for the next start. */
import {saveDataAsync, Storage} from '@/foundation/storage/storage';
import type {Action} from '@/store/action';
import {call, put, select} from '@/store/effects/saga';
import type {PlantListParameter} from '@/store/records/plantListDefaults';

/** The choice is stored as text inside the stored text; older versions read it so. */
const remember = (keys: string[]) => saveDataAsync(Storage.PLANTLIST_PARAMSELECTED_KEY, JSON.stringify(keys));

const shown = ({title, key, value}: PlantListParameter) => ({title, key, value});

/** Keeps what the column chooser hands over: all columns, with the chosen ones marked. */
export function* savePlantParameterList({payload}: Action<{parameterList: PlantListParameter[]}>) {
  const plantParamList = payload.parameterList.map(column => ({...column}));
  const plantShownParamList = plantParamList.filter(({isSelected}) => isSelected).map(shown);
  yield* call(
    remember,
    plantShownParamList.map(({key}) => key),
  );
  yield* put({type: 'savePlantParamList', payload: {plantParamList, plantShownParamList}});
}

/** Shows the columns with these keys, in the order of the table. */
export function* pickPlantParameters({payload: {keys}}: Action<{keys: string[]}>) {
  yield* call(remember, keys);
  const columns = yield* select(state => state.monitorList.plantParamList);
  const plantParamList = columns.map(column => ({...column, isSelected: keys.includes(column.key)}));
  const plantShownParamList = plantParamList.flatMap(column =>
    keys.filter(key => key === column.key).map(() => shown(column)),
  );
  yield* put({type: 'savePlantParamList', payload: {plantParamList, plantShownParamList}});
}

export const plantColumnEffects = {
  'EFFECT/SAVE_PLANT_PARAMETERS': savePlantParameterList,
  'EFFECT/PICK_PLANT_PARAMETERS': pickPlantParameters,
};
