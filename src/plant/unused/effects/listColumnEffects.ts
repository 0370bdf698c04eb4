/** Ticks one column of the plant list, or takes its tick away, in the copy of the choice that is being edited. */
import {Constant} from '@/foundation/config/constant';
import type {Action} from '@/store/action';
import {put, select} from '@/store/effects/saga';
import type {PlantListParameter} from '@/store/records/plantListDefaults';

type Pressed = {
  parameter: Pick<PlantListParameter, 'key'>;
  /** Hears that there is no room for a further column. */
  overcountCallback?: () => void;
};

export function* pickPlantParameter({payload: {parameter, overcountCallback}}: Action<Pressed>) {
  const {tempPlantParamList, plantParamList} = yield* select(state => state.monitorList);
  const columns = tempPlantParamList ?? plantParamList;
  const chosen = columns.filter(({isSelected}) => isSelected);
  const isChosen = chosen.some(({key}) => key === parameter.key);
  if (!isChosen && chosen.length >= Constant.PLANT.LIST_PARAMETER_NUM_MAX) return overcountCallback?.();
  yield* put({
    type: 'savePlantParamListCopy',
    payload: columns.map(column =>
      column.key === parameter.key ? {...column, isSelected: !isChosen} : column,
    ),
  });
}

export const listColumnEffects = {'EFFECT/PICK_PLANT_PARAMETER': pickPlantParameter};
