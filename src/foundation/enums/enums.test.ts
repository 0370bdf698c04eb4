/*
 * Checks rules between enum entries that the types alone do not enforce, using the real tables and
 * lists without mocks.
 */
import {getDeviceStatusList, getPlantOperationTypeList, PermissionType, PlantOperationType} from './index';

test('each permission for plants of organisations has a counterpart with the same name and number for plants of users', () => {
  const suffixes = (owner: string, code: string) =>
    Object.entries(PermissionType)
      .filter(([name]) => name.startsWith(owner))
      .map(([name, value]) => [name.slice(owner.length), value.replace(code, '')]);
  // `toEqual` also compares order, so both groups must be declared in the same sequence. The
  // length check stops two empty lists from passing as equal.
  expect(suffixes('OWN_', 'O')).toEqual(suffixes('USER_', 'U'));
  expect(suffixes('OWN_', 'O')).toHaveLength(11);
});

test('getDeviceStatusList returns a new list each time, so that callers can change it', () => {
  // `pop` drops the last entry, key 2, which a shared array would then lack below.
  getDeviceStatusList(true).pop();
  expect(getDeviceStatusList(true).map(({key}) => key)).toEqual([-1, 0, 1, 3, 2]);
});

test('the options for the use of electricity contain the stored value FULLY_EXCESS', () => {
  const stored = PlantOperationType.WITH_SALE.key;
  expect(getPlantOperationTypeList().find(({key}) => key === stored)?.title).toBe('plant_operation_type_6');
});
