import {getDeviceStatusList, getPlantOperationTypeList, PermissionType, PlantOperationType} from './index';

test('every right on an authorised plant has its twin on a plant that a user has handed over', () => {
  const suffixes = (owner: string, code: string) =>
    Object.entries(PermissionType)
      .filter(([name]) => name.startsWith(owner))
      .map(([name, value]) => [name.slice(owner.length), value.replace(code, '')]);
  expect(suffixes('OWN_', 'O')).toEqual(suffixes('USER_', 'U'));
  expect(suffixes('OWN_', 'O')).toHaveLength(11);
});

test('a filter may change the list it was given', () => {
  getDeviceStatusList(true).pop();
  expect(getDeviceStatusList(true).map(({key}) => key)).toEqual([-1, 0, 1, 3, 2]);
});

test('a stored plant that sells its electricity is found among the choices of the form', () => {
  const stored = PlantOperationType.WITH_SALE.key;
  expect(getPlantOperationTypeList().find(({key}) => key === stored)?.title).toBe('plant_operation_type_6');
});
