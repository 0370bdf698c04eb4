/*
 * Checks which reported fields become the power and the production of a device, and that a missing
 * value stays distinct from a reported zero.
 */
import {getDeviceProduction} from './getDeviceProduction';

test.each([
  [
    'returns the power and the production of an inverter',
    'INVERTER',
    {APo_t1: 1500, DPi_t1: 1600, Etdy_ge1: 4},
    '1.5kW',
    '4kWh',
  ],
  [
    'returns the power of the solar panels if the inverter reports 0 W',
    'INVERTER',
    {APo_t1: '0', DPi_t1: 3456},
    '3.46kW',
    null,
  ],
  [
    'returns zeros for an inverter that reports 0 W and 0 kWh',
    'INVERTER',
    {APo_t1: 0, Etdy_ge1: 0},
    '0W',
    '0kWh',
  ],
  [
    'returns 0 W for a micro-inverter that reports 0 W, even if its solar panels have power',
    15,
    {APo_t1: 0, DPi_t1: 9},
    '0W',
    null,
  ],
  ['returns neither power nor production if the device reports none', 'INVERTER', {}, null, null],
])('%s', (_, kind, values, power, energy) => {
  const fieldList = Object.entries(values).map(([storageName, orgValue]) => ({
    key: storageName,
    storageName,
    orgValue,
  }));
  // The category without fields comes first, so the lookup has to skip its `null` list and go on
  // to the next one.
  const output = getDeviceProduction({paramCategoryList: [{fieldList: null}, {fieldList}]}, kind);
  // A value that was not reported gives `null` as text, whereas a reported 0 gives "0W" or "0kWh".
  expect([output.power.toString(), output.energy.toString()]).toEqual([power, energy]);
});
