import {Constant} from '@/foundation/config/constant';
import type {Action} from '@/store/action';
import {put, select} from '@/store/effects/saga';
import type {PlantListParameter} from '@/store/records/plantListDefaults';

type PickedColumn = {
  parameter: Pick<PlantListParameter, 'key'>;
  /** Called if no further column can be selected. */
  overcountCallback?: () => void;
};

/**
 * Selects or deselects a column of the plant list. The change applies to the copy of the selection that the user edits.
 */
export function* pickPlantParameter({payload: {parameter, overcountCallback}}: Action<PickedColumn>) {
  const {tempPlantParamList, plantParamList} = yield* select(state => state.monitorList);
  const columns = tempPlantParamList ?? plantParamList;
  const selectedColumns = columns.filter(({isSelected}) => isSelected);
  const isSelectedNow = selectedColumns.some(({key}) => key === parameter.key);
  if (!isSelectedNow && selectedColumns.length >= Constant.PLANT.LIST_PARAMETER_NUM_MAX)
    return overcountCallback?.();
  yield* put({
    type: 'savePlantParamListCopy',
    payload: columns.map(column =>
      column.key === parameter.key ? {...column, isSelected: !isSelectedNow} : column,
    ),
  });
}

export const listColumnEffects = {'EFFECT/PICK_PLANT_PARAMETER': pickPlantParameter};
