/*
 * Shows how much of its installed capacity a plant is producing, as a gauge with the two values
 * next to it. The raw power and capacity take two separate ways: `getPowerPercentage` turns them
 * into one text that feeds the gauge, and `convert` turns each into a number with a unit for
 * display. `isRow` selects the layout and with it the default gauge, while `isWave` replaces the
 * gauge in either layout.
 */
import {StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {convert, format, type UnitValue, VarType} from '@/foundation/units/units';
import type {PlantValue} from '@/store/records/plantEnergy';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize, setFontSize, WINDOW_WIDTH} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {SplitNumberText} from '@/ui/text/SplitNumberText';
import {SubText} from '@/ui/text/SubText';
import {UnitValueText} from '@/ui/text/UnitValueText';
import {RingChart} from '@/ui/widgets/RingChart';
import {ChargeWaveView} from './ChargeWaveView';
import {CircleProgressView} from './CircleProgressView';

type PowerRatioRingProps = {
  /** In W. */
  power?: PlantValue;
  /** In kWp. */
  capacity?: PlantValue;
  /** Shows the values beside the ring instead of below it. */
  isRow?: boolean;
  /** Shows a gauge with a moving liquid instead of the ring. */
  isWave?: boolean;
};

/** Shows the current power as a percentage of the installed capacity, together with both values. */
export function PowerRatioRing({power, capacity, isRow = false, isWave = false}: PowerRatioRingProps) {
  // Stays text because `Ring` and the wave print it unchanged. The arcs and the wave level convert
  // it to a number.
  const ratio = getPowerPercentage(power, capacity);
  // False without `isWave`, so that `wave ||` below falls back to the gauge of the layout.
  const wave = isWave && <ChargeWaveView size={scaleSize(112)} powerPercent={ratio} />;
  // Converted separately from the ratio, so a known power still appears when the capacity is
  // missing and the ratio is "0".
  const values = {power: convert(power, VarType.POWER), capacity: convert(capacity, VarType.CAPACITY)};
  return isRow ? (
    <View style={styles.row}>
      {wave || <Ring ratio={ratio} />}
      <View style={styles.values}>
        <Value title={i18nt('l9')} value={values.power} />
        <View style={styles.line} />
        <Value title={i18nt('all82')} value={values.capacity} />
      </View>
    </View>
  ) : (
    <View style={styles.column}>
      {wave || <Disc ratio={ratio} />}
      <View style={styles.valuesBelow}>
        <ValueBelow title={i18nt('l9')} value={values.power} />
        <View style={styles.lineBetween} />
        <ValueBelow title={i18nt('all82')} value={values.capacity} />
      </View>
    </View>
  );
}

const Ring = ({ratio}: {ratio: string}) => (
  <RingChart
    size={scaleSize(124)}
    width={scaleSize(9)}
    trackColor="#E3E5EB"
    sections={[{percent: Number(ratio), color: ThemePalette.themeColor}]}
  >
    <SubText bold color={ColorPalette.black} style={styles.ratio}>
      {ratio}
    </SubText>
    <SubText t14 bold>
      %
    </SubText>
  </RingChart>
);

/**
 * Formats the ratio again, so the fallback "0" appears here as "0.00", whereas `Ring` shows it as
 * "0".
 */
const Disc = ({ratio}: {ratio: string}) => (
  <CircleProgressView
    size={scaleSize(152)}
    width={scaleSize(120)}
    fill={Number(ratio)}
    tintColor={ThemePalette.themeColor}
  >
    <SubText t32 theme>
      {Number(ratio).toFixed(2)}
    </SubText>
    <SubText t16 bold color={ColorPalette.f707487}>
      %
    </SubText>
  </CircleProgressView>
);

const Value = ({title, value}: {title: string; value: UnitValue}) => (
  <View style={styles.value}>
    <SubText t12 color={ColorPalette.f707487} numberOfLines={2}>
      {title}
    </SubText>
    <UnitValueText isPlain value={value} />
  </View>
);

/** A value with its title below. The title includes the unit, so that the number is centred. */
const ValueBelow = ({title, value}: {title: string; value: UnitValue}) => (
  <View style={styles.valueBelow}>
    <SplitNumberText isSplit={false} text={value.getValue() ?? ''} bigStyle={styles.number} />
    <SubText t12 color={ColorPalette.f707487} style={styles.centred}>
      {value.isValid ? `${title}(${value.getUnit()})` : title}
    </SubText>
  </View>
);

/** Returns the percentage with two decimals, such as "50.00", or "0" if it cannot be calculated. */
export function getPowerPercentage(power: PlantValue | undefined, capacity: PlantValue | undefined): string {
  // Checked before the calculation because `Number(null)` is 0, which would make a missing power
  // look like a measured zero.
  const isKnown = convert(power, VarType.POWER).isValid && convert(capacity, VarType.CAPACITY).isValid;
  // The negated comparison also catches NaN, and a capacity of 0 never becomes a divisor.
  if (!isKnown || !(Number(capacity) > 0)) return '0';
  // W / (kWp * 1000) * 100 shortens to W / 10 / kWp, so the units of both props matter. For
  // example, 2500 W of 5 kWp is 2500 / 10 / 5 = 50. With 6000 W the result would be 120, which is
  // capped at 100 so that the gauge is at most full.
  return format({value: Math.min(Number(power) / 10 / Number(capacity), 100)});
}

/**
 * `valueBelow` has a fixed width, so both columns are equally wide and the line between them stays
 * in the centre, however long the numbers and titles are.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s32,
    paddingHorizontal: spacing.s16,
    paddingTop: spacing.s20,
    paddingBottom: spacing.s8,
  },
  column: {alignItems: 'center', rowGap: spacing.s24, paddingTop: scaleSize(27)},
  ratio: {fontSize: setFontSize(24)},
  values: {flex: 1},
  valuesBelow: {flexDirection: 'row', alignItems: 'center'},
  value: {rowGap: spacing.s4},
  valueBelow: {width: WINDOW_WIDTH / 2 - spacing.s32, alignItems: 'center'},
  number: {fontSize: setFontSize(18)},
  centred: {textAlign: 'center'},
  line: {
    width: scaleSize(64),
    height: 1,
    marginVertical: spacing.s8,
    backgroundColor: ColorPalette.divideLine,
  },
  lineBetween: {width: 1, height: scaleSize(32), backgroundColor: ColorPalette.divideLine},
});
