/*
 * Runs the column handler in a test store and reads the result from the columns that are marked as
 * selected in the edited copy. All picks share one store, so each starts from the selection that
 * the previous one left, and their order matters.
 */
import {createTestStore} from '@/testing/testStore';
import {listColumnEffects} from './listColumnEffects';

test('selects and deselects a column of the plant list, but does not select a fourth one', () => {
  const {dispatch, getState} = createTestStore(listColumnEffects);
  const overcountCallback = jest.fn();
  const pickColumn = (key: string) => {
    dispatch({type: 'EFFECT/PICK_PLANT_PARAMETER', payload: {parameter: {key}, overcountCallback}});
    const columns = getState().monitorList.tempPlantParamList ?? [];
    return columns.filter(({isSelected}) => isSelected).map(column => column.key);
  };
  dispatch({type: 'copyPlantParamList'});
  const selectedKeys = pickColumn('generation_value');
  expect(selectedKeys).toEqual(['generation_power', 'installed_capacity']);
  expect(pickColumn('created_date')).toEqual([...selectedKeys, 'created_date']);
  expect(overcountCallback).not.toHaveBeenCalled();
  // Three columns are selected by now, so this pick must leave the selection unchanged and call
  // the callback instead.
  expect(pickColumn('generation_month')).toEqual([...selectedKeys, 'created_date']);
  expect(overcountCallback).toHaveBeenCalledTimes(1);
});
