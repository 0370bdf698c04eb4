/*
 * Checks how a raw measurement becomes a rounded number with a unit. The tables send values
 * through `convert`, which picks a step by size, divides and rounds; they cover the limits between
 * steps, the effect of rounding options, and missing or unreadable input. `format`, which has no
 * units, is checked last.
 */
import {convert, format, type MathConfig, type ValueKind, VarType} from './units';

// Each step is tested just below and at its divisor. The size is compared without its sign, so
// -1500 W becomes -1.5 kW; -0.001 W is below every divisor and takes the first step; 7.2e12 W
// stays in GW, the last one.
test.each<[value: number | string, kind: ValueKind | undefined, shown: string]>([
  [999.994, VarType.POWER, '999.99 W'],
  // The unit is selected before the value is rounded.
  [999.995, VarType.POWER, '1000 W'],
  [1000, VarType.POWER, '1 kW'],
  [999.99e3, VarType.POWER, '999.99 kW'],
  [1e6, VarType.POWER, '1 MW'],
  [2468135, VarType.POWER, '2.47 MW'],
  [999.99e6, VarType.POWER, '999.99 MW'],
  [1e9, VarType.POWER, '1 GW'],
  [-1500, VarType.POWER, '-1.5 kW'],
  [-0.001, VarType.POWER, '0 W'],
  [7.2e12, VarType.POWER, '7200 GW'],
  [999.99, VarType.VOLTAGE, '999.99 V'],
  [1000, VarType.VOLTAGE, '1 kV'],
  // As a binary fraction, this number is slightly smaller, and would be rounded down.
  [1.005, VarType.VOLTAGE, '1.01 V'],
  [999.99, VarType.FREQ, '999.99 Hz'],
  [1000, VarType.FREQ, '1 kHz'],
  [0.5, VarType.ENERGY, '0.5 kWh'],
  [999.99, VarType.ENERGY, '999.99 kWh'],
  [1000, VarType.ENERGY, '1 MWh'],
  ['1500', VarType.ENERGY, '1.5 MWh'],
  [999.99e3, VarType.ENERGY, '999.99 MWh'],
  [1e6, VarType.ENERGY, '1 GWh'],
  [9999, VarType.CURRENCY_ZH, '9999 '],
  [10000, VarType.CURRENCY_ZH, '1 万'],
  [26789, VarType.CURRENCY_ZH, '2.68 万'],
  [9999e4, VarType.CURRENCY_ZH, '9999 万'],
  [1e8, VarType.CURRENCY_ZH, '1 亿'],
  [999.99, VarType.CURRENCY_NOT_ZH, '999.99 '],
  [1000, VarType.CURRENCY_NOT_ZH, '1 K'],
  [1234, VarType.CURRENCY_NOT_ZH, '1.23 K'],
  [999.99e3, VarType.CURRENCY_NOT_ZH, '999.99 K'],
  [1e6, VarType.CURRENCY_NOT_ZH, '1 M'],
  [1e9, VarType.CURRENCY_NOT_ZH, '1 G'],
  [12345.6, VarType.TEMP, '12345.6 ℃'],
  [9876543.216, VarType.DEFAULT, '9,876,543.22 kg'],
  [-123456, VarType.DEFAULT, '-123,456.00 kg'],
  [999.99, VarType.HOUR, '999.99 h'],
  [1000, VarType.HOUR, '1,000.00 h'],
  [99.5, VarType.PERCENT, '99.50 %'],
  ['2027-01-01', VarType.DATE, '2027-01-01 '],
  [1500.5, undefined, '1500.5 kg'],
  [1500.5, VarType.CURRENCY, '1500.5 kg'],
])('formats the value %s of the type %s as "%s"', (value, kind, shown) => {
  // "kg" is passed for each row, but appears only for `DEFAULT`, `CURRENCY` and a missing type.
  // The other types bring their own unit, which must win.
  const converted = convert(value, kind, 'kg');
  expect(`${converted.value} ${converted.unit}`).toBe(shown);
  expect(converted.isValid).toBe(true);
});

// 1500.6257 kWh is divided by 1000 before rounding, so one decimal place gives 1.5 MWh. A
// percentage is not divided and reads `decimalPlaces` and `roundingMode` instead of `fixNumber`.
// For money, the rounding of the scale takes precedence over the options passed in.
test.each<[MathConfig, ValueKind, string]>([
  [{fixNumber: null, roundmode: null}, VarType.ENERGY, '1.5006257MWh'],
  [{fixNumber: 1}, VarType.ENERGY, '1.5MWh'],
  [{roundingMode: 0, decimalPlaces: 1}, VarType.PERCENT, '1,500.6%'],
  // Amounts of money always have two decimal places.
  [{fixNumber: null}, VarType.CURRENCY_NOT_ZH, '1.5K'],
])('with the rounding options %p, formats a value of the type %s as "%s"', (config, kind, shown) =>
  expect(String(convert(1500.6257, kind, null, config))).toBe(shown),
);

// A missing energy has the unit Wh, although the smallest step for real values is kWh. NaN,
// Infinity and "n/a" count as missing because the decimal constructor throws for them.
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
])('converts %p of the type %s to a missing value with the unit "%s"', (value, kind, unit) => {
  const converted = convert(value as string, kind, 'kg');
  // `toEqual` ignores properties that are undefined, so `scale` need not be listed here.
  expect(converted).toEqual({value: null, unit, isValid: false});
  expect(converted.toString()).toBeNull();
});

test('toString returns the value followed by its unit', () => {
  expect(convert(1500, VarType.POWER).toString()).toBe('1.5kW');
});

// Trailing zeros are kept here, unlike in scaled values from `convert`: 12.5 becomes "12.50".
test('format returns exactly the requested number of decimal places', () => {
  expect(format({value: 12.5})).toBe('12.50');
  expect(format({value: '1.005'})).toBe('1.01');
  expect(format({value: NaN})).toBe('--');
});
