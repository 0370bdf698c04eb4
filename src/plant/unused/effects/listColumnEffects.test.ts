import {startStore} from '@/testing/testStore';
import {listColumnEffects} from './listColumnEffects';

test('a press ticks a column or takes its tick away, and a fourth one is refused', () => {
  const {dispatch, getState} = startStore(listColumnEffects);
  const overcountCallback = jest.fn();
  const press = (key: string) => {
    dispatch({type: 'EFFECT/PICK_PLANT_PARAMETER', payload: {parameter: {key}, overcountCallback}});
    const columns = getState().monitorList.tempPlantParamList ?? [];
    return columns.filter(({isSelected}) => isSelected).map(column => column.key);
  };
  dispatch({type: 'copyPlantParamList'});
  const chosen = press('generation_value');
  expect(chosen).toEqual(['generation_power', 'installed_capacity']);
  expect(press('created_date')).toEqual([...chosen, 'created_date']);
  expect(overcountCallback).not.toHaveBeenCalled();
  expect(press('generation_month')).toEqual([...chosen, 'created_date']);
  expect(overcountCallback).toHaveBeenCalledTimes(1);
});
