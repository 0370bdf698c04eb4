/*
 * Checks the conversion from Celsius into both display units, first with the unit passed in, then
 * with the one kept in storage.
 */
import {
  convert2F,
  convertTempByTempUnit,
  convertTempByTempUnitWithUnit,
  convertTempWithUnit,
  parseTempUnitByKey,
  saveTempUnit2Local,
  TempUnit,
} from './temperature';

test.each<[celsius: number | string | null, unit: 'C' | 'F', bare: number | string, withUnit: string]>([
  [21.36, 'C', 21.4, '21.36℃'],
  [21.36, 'F', 70.4, '70.4℉'],
  ['20.0', 'C', 20, '20℃'],
  [-40, 'F', -40, '-40℉'],
  [0, 'C', 0, '0℃'],
  ['', 'C', '--', '--'],
  [null, 'F', '--', '--'],
  ['n/a', 'F', '--', '--'],
])('%p °C is shown in °%s as %p, and together with its unit as %p', (celsius, unit, bare, withUnit) => {
  expect(convertTempByTempUnit(celsius, TempUnit[unit])).toBe(bare);
  expect(convertTempByTempUnitWithUnit(celsius, TempUnit[unit])).toBe(withUnit);
});

test('convert2F returns exactly the requested number of decimals', () => {
  expect(convert2F(20, 1)).toBe('68.0');
  expect(convert2F(-40)).toBe('-40');
});

test('shows temperatures in the stored unit', async () => {
  // Nothing has been saved yet, so the fallback Celsius applies. This call must stay before the
  // save.
  expect(await convertTempWithUnit(20)).toBe('20℃');
  await saveTempUnit2Local('2');
  expect(await convertTempWithUnit(20)).toBe('68℉');
  expect(parseTempUnitByKey(3)).toBe(TempUnit.C);
});
