/*
 * Checks that the production comes from the counter belonging to the kind of device.
 */
import {dailyProductionOf} from './dailyProduction';

const counter = (storageName: string, ...values: (string | null)[]) => ({
  storageName,
  detailList: values.map(value => ({collectionTime: 0, value})),
});

test.each([
  ['an inverter', 'INVERTER', '5kWh'],
  ['a micro inverter', 'MICRO_INVERTER', '2kWh'],
  ['a meter', 'METER', undefined],
])('%s has made what its own counter said last', (_, kind, production) => {
  // Both counters are present, so 5 or 2 shows which was read; the trailing null is skipped.
  const records = [counter('Etdy_ge0', '1', '2'), counter('Etdy_ge1', '4', '5', null)];
  expect(dailyProductionOf(records as never, kind)?.toString()).toBe(production);
});
