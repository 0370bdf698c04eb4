import {DeviceType} from './device';
import {itemOf, titleOf} from './items';
import {getPlantTypeList, PlantType} from './plant';

test.each([
  ['finds an item by its key', itemOf(DeviceType, 'METER'), DeviceType.METER],
  ['finds an item by another field', itemOf(DeviceType, 5, 'type'), DeviceType.METER],
  ['accepts a number as text', itemOf(DeviceType, '5', 'type'), DeviceType.METER],
  ['searches a list', itemOf(getPlantTypeList(), PlantType.GROUND.key), PlantType.GROUND],
  ['returns undefined for an unknown value', itemOf(DeviceType, 'meter'), undefined],
  ['returns undefined for null', itemOf(DeviceType, null), undefined],
])('findItem %s', (_, found, expected) => expect(found).toBe(expected));

test('getItemTitle returns the title, or "--" for an unknown value', () => {
  expect(titleOf(DeviceType, 'METER')).toBe('Energy meter');
  expect(titleOf(DeviceType, 'TOASTER')).toBe('--');
});
