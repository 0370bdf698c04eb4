/*
 * Checks which fields outputOf reads for power and energy, and how the values are displayed. The
 * category whose fieldList is null must be skipped.
 */
import {outputOf} from './deviceOutput';

// In the second row APo_t1 is '0', so the 3456 W of DPi_t1 appear as 3.46kW. The micro inverter
// stays at 0W although its DPi_t1 is 9.
test.each([
  ['an inverter that gives power', 'INVERTER', {APo_t1: 1500, DPi_t1: 1600, Etdy_ge1: 4}, '1.5kW', '4kWh'],
  ['one that reports the power of its panels alone', 'INVERTER', {APo_t1: '0', DPi_t1: 3456}, '3.46kW', null],
  ['one at night', 'INVERTER', {APo_t1: 0, Etdy_ge1: 0}, '0W', '0kWh'],
  ['a micro inverter at night', 15, {APo_t1: 0, DPi_t1: 9}, '0W', null],
  ['a device whose values are missing', 'INVERTER', {}, null, null],
])('%s', (_, kind, values, power, energy) => {
  const fieldList = Object.entries(values).map(([storageName, orgValue]) => ({
    key: storageName,
    storageName,
    orgValue,
  }));
  const output = outputOf({paramCategoryList: [{fieldList: null}, {fieldList}]}, kind);
  expect([output.power.toString(), output.energy.toString()]).toEqual([power, energy]);
});
