/** Formats measured values with a suitable unit, such as 2468135 W as 2.47 MW. */
import type {Big} from 'big.js';
import {Constant} from '@/foundation/config/constant';
import {Decimal, formatDecimal, type RoundingMode, toDecimal} from './decimal';
import {UnitValue} from './unitValue';

export {UnitValue};

/**
 * Physical quantities and other types of values. The field `unit` of a chart parameter contains one of these, not a
 * unit such as "kW".
 */
export const VarType = {
  DEFAULT: 'default',
  ENERGY: 'energy',
  POWER: 'power',
  REACTIVE_POWER: 'reactive_power',
  APPARENT_POWER: 'apparent_power',
  CAPACITY: 'capacity',
  ELECTRIC_CURRENT: 'electric_current',
  VOLTAGE: 'voltage',
  FREQ: 'freq',
  TEMP: 'temp',
  TEMP_F: 'temp_f',
  HOUR: 'hour',
  RATIO: 'ratio',
  CURRENCY: 'currency',
  CURRENCY_ZH: 'currency_zh',
  CURRENCY_NOT_ZH: 'currency_not_zh',
  PERCENT: 'percent',
  IRRADIATE: 'irradiate',
  IRRADIATEINTENSITY: 'irradiateIntensity',
  DATE: 'date',
  DEGREE: 'DEGREE',
} as const;

export type ValueKind = (typeof VarType)[keyof typeof VarType];

export type NumberFormat = {
  groupSeparator: string;
  decimalSeparator: string;
};

/** Rounding options. If they are passed without `fixNumber`, the value is not rounded. */
export type MathConfig = {
  fixNumber?: number | null;
  roundmode?: RoundingMode | null;
  /** This and the next two options are only for `PERCENT`. */
  decimalPlaces?: number;
  roundingMode?: RoundingMode;
  format?: NumberFormat;
};

/** Values that are not smaller than `divisor` are divided by it and shown in `unit`. */
type Step = {divisor: number; unit: string};
type Scale = {
  /** The unit of a missing value. */
  base: string;
  steps: Step[];
  rounding?: MathConfig;
};

const HALF_UP = Decimal.roundHalfUp;
const TWO_PLACES: MathConfig = {fixNumber: 2, roundmode: HALF_UP};

const createSteps = (...units: string[]): Step[] =>
  units.map((unit, index) => ({divisor: 1000 ** index, unit}));
const fromBase = (base: string): Scale => ({
  base,
  steps: createSteps(base, `k${base}`, `M${base}`, `G${base}`),
});
/** For values that the service sends in kilo-units, such as kWh. */
const fromKilo = (base: string): Scale => ({base, steps: createSteps(`k${base}`, `M${base}`, `G${base}`)});
const unscaled = (base: string): Scale => ({base, steps: createSteps(base)});

const scales: {[Kind in ValueKind]?: Scale} = {
  [VarType.POWER]: fromBase('W'),
  [VarType.REACTIVE_POWER]: fromBase('Var'),
  [VarType.APPARENT_POWER]: fromBase('VA'),
  [VarType.ELECTRIC_CURRENT]: fromBase('A'),
  [VarType.VOLTAGE]: fromBase('V'),
  [VarType.FREQ]: fromBase('Hz'),
  [VarType.IRRADIATEINTENSITY]: fromBase('W/m²'),
  [VarType.ENERGY]: fromKilo('Wh'),
  [VarType.CAPACITY]: fromKilo('Wp'),
  [VarType.IRRADIATE]: fromKilo('Wh/m²'),
  [VarType.TEMP]: unscaled('℃'),
  [VarType.TEMP_F]: unscaled('℉'),
  [VarType.RATIO]: unscaled('%'),
  [VarType.DEGREE]: unscaled('°'),
  [VarType.CURRENCY_NOT_ZH]: {base: '', steps: createSteps('', 'K', 'M', 'G'), rounding: TWO_PLACES},
  [VarType.CURRENCY_ZH]: {
    base: '',
    steps: [
      {divisor: 1, unit: ''},
      {divisor: 1e4, unit: '万'},
      {divisor: 1e8, unit: '亿'},
    ],
    rounding: TWO_PLACES,
  },
};

const GROUPED: NumberFormat = {groupSeparator: ',', decimalSeparator: '.'};

function formatNumber(value: Big, places = 2, rounding: RoundingMode = HALF_UP, format = GROUPED): string {
  const [whole = '', decimals] = formatDecimal(value, places, rounding).split('.');
  const grouped = whole.replace(/\B(?=(\d{3})+$)/g, format.groupSeparator);
  return decimals ? grouped + format.decimalSeparator + decimals : grouped;
}

function scaleValue(value: Big, {divisor, unit}: Step, {fixNumber, roundmode}: MathConfig): UnitValue {
  const quotient = value.div(divisor);
  const rounded = fixNumber == null ? quotient : quotient.round(fixNumber, roundmode ?? HALF_UP);
  return new UnitValue(rounded.toFixed(), unit, divisor);
}

/**
 * Formats a value with a suitable unit: `convert(1500, VarType.POWER)` has the value "1.5" and the unit "kW". `unit` is
 * only used if `kind` has no units of its own.
 */
export function convert(
  value: number | string | null | undefined,
  kind?: ValueKind | null,
  unit?: string | null,
  mathConfig?: MathConfig | null,
): UnitValue {
  const scale = kind ? scales[kind] : undefined;
  const isMissing = value == null || value === Constant.NO_DATA_SHOW;
  if (kind === VarType.DATE && !isMissing) return new UnitValue(String(value), '', 1);

  const decimal = isMissing ? undefined : toDecimal(value);
  if (!decimal) return new UnitValue(null, kind === VarType.HOUR ? 'h' : (scale?.base ?? ''));

  switch (kind) {
    case VarType.DEFAULT:
      return new UnitValue(formatNumber(decimal), unit ?? '');
    case VarType.HOUR:
      return new UnitValue(formatNumber(decimal), 'h');
    case VarType.PERCENT: {
      const {decimalPlaces, roundingMode, format} = mathConfig ?? {};
      return new UnitValue(formatNumber(decimal, decimalPlaces, roundingMode, format), '%');
    }
  }

  const steps = scale?.steps ?? [{divisor: 1, unit: unit ?? ''}];
  // The step is selected before rounding, so 999.995 W is shown as 1000 W, not as 1 kW.
  const size = decimal.abs();
  const step = steps.findLast(({divisor}) => size.gte(divisor)) ?? steps[0]!;
  return scaleValue(decimal, step, scale?.rounding ?? mathConfig ?? TWO_PLACES);
}

/** Returns the number with exactly `scale` decimal places. */
export function format({
  value,
  scale = 2,
  roundingMode = HALF_UP,
}: {
  value: number | string | null | undefined;
  scale?: number;
  roundingMode?: RoundingMode;
}): string {
  const decimal = toDecimal(value);
  return decimal ? formatDecimal(decimal, scale, roundingMode) : Constant.NO_DATA_SHOW;
}
