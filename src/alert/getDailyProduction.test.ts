import {getDailyProduction} from './getDailyProduction';

const createRecord = (storageName: string, ...values: (string | null)[]) => ({
  storageName,
  detailList: values.map(value => ({collectionTime: 0, value})),
});

test.each([
  ['the last value of an inverter', 'INVERTER', '5kWh'],
  ['the last value of a micro-inverter', 'MICRO_INVERTER', '2kWh'],
  ['none for a meter', 'METER', undefined],
])('finds the daily production of a device: %s', (_, kind, production) => {
  const records = [createRecord('Etdy_ge0', '1', '2'), createRecord('Etdy_ge1', '4', '5', null)];
  expect(getDailyProduction(records as never, kind)?.toString()).toBe(production);
});
