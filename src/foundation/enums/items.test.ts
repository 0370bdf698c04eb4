/*
 * Checks that table lookups compare one field as text, `key` unless the caller names another, and
 * that a missing item has a defined result.
 */
import {DeviceType} from './device';
import {findItem, getItemTitle} from './items';
import {getPlantTypeList, PlantType} from './plant';

// `toBe` compares identity, so the lookup has to return the table's own object, not a copy. Case
// matters: 'meter' does not find 'METER'.
test.each([
  ['finds an item by its key', findItem(DeviceType, 'METER'), DeviceType.METER],
  ['finds an item by another field', findItem(DeviceType, 5, 'type'), DeviceType.METER],
  ['finds the number 5 by the text "5"', findItem(DeviceType, '5', 'type'), DeviceType.METER],
  ['searches a list', findItem(getPlantTypeList(), PlantType.GROUND.key), PlantType.GROUND],
  ['returns undefined for an unknown value', findItem(DeviceType, 'meter'), undefined],
  ['returns undefined for null', findItem(DeviceType, null), undefined],
])('findItem %s', (_, found, expected) => expect(found).toBe(expected));

test('getItemTitle returns the title, or "--" for an unknown value', () => {
  expect(getItemTitle(DeviceType, 'METER')).toBe('Energy meter');
  expect(getItemTitle(DeviceType, 'TOASTER')).toBe('--');
});
