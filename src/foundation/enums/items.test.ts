import {DeviceType} from './device';
import {itemOf, titleOf} from './items';
import {getPlantTypeList, PlantType} from './plant';

test.each([
  ['the key', itemOf(DeviceType, 'METER'), DeviceType.METER],
  ['another field', itemOf(DeviceType, 5, 'type'), DeviceType.METER],
  ['a number as text', itemOf(DeviceType, '5', 'type'), DeviceType.METER],
  ['a list', itemOf(getPlantTypeList(), PlantType.GROUND.key), PlantType.GROUND],
  ['an unknown value', itemOf(DeviceType, 'meter'), undefined],
  ['no value', itemOf(DeviceType, null), undefined],
])('finds an item by %s', (_, found, expected) => expect(found).toBe(expected));

test('gives the title, or says that there is none', () => {
  expect(titleOf(DeviceType, 'METER')).toBe('Energy meter');
  expect(titleOf(DeviceType, 'TOASTER')).toBe('--');
});
