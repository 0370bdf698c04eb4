/*
 * Checks that the production is the last valid value of the counter chosen by the kind of device.
 */
import {getDailyProduction} from './getDailyProduction';

const createRecord = (storageName: string, ...values: (string | null)[]) => ({
  storageName,
  detailList: values.map(value => ({collectionTime: 0, value})),
});

test.each([
  ['the last counter value for an inverter', 'INVERTER', '5kWh'],
  ['the last counter value for a micro-inverter', 'MICRO_INVERTER', '2kWh'],
  ['undefined for a meter', 'METER', undefined],
])('the daily production of a device is %s', (_, kind, production) => {
  // Both counters exist for each kind, so a meter gives undefined because neither is its own, not
  // because data is lacking.
  const records = [createRecord('Etdy_ge0', '1', '2'), createRecord('Etdy_ge1', '4', '5', null)];
  expect(getDailyProduction(records as never, kind)?.toString()).toBe(production);
});
