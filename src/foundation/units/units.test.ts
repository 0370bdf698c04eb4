import {convert, format, VarType, type MathConfig, type ValueKind} from './units';

test.each<[value: number | string, kind: ValueKind | undefined, shown: string]>([
  [999.994, VarType.POWER, '999.99 W'],
  // The unit is chosen before the value is rounded.
  [999.995, VarType.POWER, '1000 W'],
  [1000, VarType.POWER, '1 kW'],
  [2468135, VarType.POWER, '2.47 MW'],
  [-1500, VarType.POWER, '-1.5 kW'],
  [-0.001, VarType.POWER, '0 W'],
  [7.2e12, VarType.POWER, '7200 GW'],
  // As a binary fraction this lies below the half.
  [1.005, VarType.VOLTAGE, '1.01 V'],
  [999, VarType.ENERGY, '999 kWh'],
  ['1500', VarType.ENERGY, '1.5 MWh'],
  [2500000, VarType.ENERGY, '2.5 GWh'],
  [9999, VarType.CURRENCY_ZH, '9999 '],
  [26789, VarType.CURRENCY_ZH, '2.68 万'],
  [298765432, VarType.CURRENCY_ZH, '2.99 亿'],
  [1234, VarType.CURRENCY_NOT_ZH, '1.23 K'],
  [12345.6, VarType.TEMP, '12345.6 ℃'],
  [9876543.216, VarType.DEFAULT, '9,876,543.22 kg'],
  [-123456, VarType.DEFAULT, '-123,456.00 kg'],
  [5, VarType.HOUR, '5.00 h'],
  [99.5, VarType.PERCENT, '99.50 %'],
  ['2027-01-01', VarType.DATE, '2027-01-01 '],
  [1500.5, undefined, '1500.5 kg'],
  [1500.5, VarType.CURRENCY, '1500.5 kg'],
])('%s as %s is %s', (value, kind, shown) => {
  const converted = convert(value, kind, 'kg');
  expect(`${converted.value} ${converted.unit}`).toBe(shown);
  expect(converted.isValid).toBe(true);
});

test.each<[MathConfig, ValueKind, string]>([
  [{fixNumber: null, roundmode: null}, VarType.ENERGY, '1.5006257MWh'],
  [{fixNumber: 1}, VarType.ENERGY, '1.5MWh'],
  [{roundingMode: 0, decimalPlaces: 1}, VarType.PERCENT, '1,500.6%'],
  // Money always has two places.
  [{fixNumber: null}, VarType.CURRENCY_NOT_ZH, '1.5K'],
])('rounded by %p, %s reads %s', (config, kind, shown) =>
  expect(String(convert(1500.6257, kind, null, config))).toBe(shown),
);

test.each<[unknown, ValueKind | undefined, string]>([
  [null, VarType.ENERGY, 'Wh'],
  [undefined, VarType.HOUR, 'h'],
  ['--', VarType.POWER, 'W'],
  [null, VarType.PERCENT, ''],
  ['--', VarType.DATE, ''],
  [null, undefined, ''],
  ['', VarType.CAPACITY, 'Wp'],
  ['n/a', VarType.POWER, 'W'],
  [NaN, VarType.DEFAULT, ''],
  [Infinity, VarType.POWER, 'W'],
])('%p as %s has no value but the unit "%s"', (value, kind, unit) => {
  const converted = convert(value as string, kind, 'kg');
  expect(converted).toEqual({value: null, unit, isValid: false});
  expect(converted.toString()).toBeNull();
});

test('a converted value reads as one text', () => {
  expect(convert(1500, VarType.POWER).toString()).toBe('1.5kW');
});

test('a formatted number has exactly the decimal places asked for', () => {
  expect(format({value: 12.5})).toBe('12.50');
  expect(format({value: '1.005'})).toBe('1.01');
  expect(format({value: NaN})).toBe('--');
});
