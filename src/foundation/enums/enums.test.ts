import {getDeviceStatusList, getPlantOperationTypeList, PermissionType, PlantOperationType} from './index';

test('the permissions for plants of organisations and of users have the same names and numbers', () => {
  const suffixes = (owner: string, code: string) =>
    Object.entries(PermissionType)
      .filter(([name]) => name.startsWith(owner))
      .map(([name, value]) => [name.slice(owner.length), value.replace(code, '')]);
  expect(suffixes('OWN_', 'O')).toEqual(suffixes('USER_', 'U'));
  expect(suffixes('OWN_', 'O')).toHaveLength(11);
});

test('getDeviceStatusList returns a new list each time, so that callers can change it', () => {
  getDeviceStatusList(true).pop();
  expect(getDeviceStatusList(true).map(({key}) => key)).toEqual([-1, 0, 1, 3, 2]);
});

test('the form has an option for a stored plant that sells its electricity', () => {
  const stored = PlantOperationType.WITH_SALE.key;
  expect(getPlantOperationTypeList().find(({key}) => key === stored)?.title).toBe('plant_operation_type_6');
});
