/** How much of what the panels could give they give now, with both values beside it. */
import {StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {convert, format, VarType, type UnitValue} from '@/foundation/units/units';
import type {PlantValue} from '@/store/records/plantEnergy';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize, setFontSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {UnitText} from '@/ui/text/UnitText';
import {RingChart} from '@/ui/widgets/RingChart';
import {ChargeWaveView} from './ChargeWaveView';

type PowerRatioRingProps = {
  /** W */
  power?: PlantValue;
  /** kWp */
  capacity?: PlantValue;
  /** Puts the values beside the ring instead of below it. */
  isRow?: boolean;
  /** Shows a liquid instead of a ring. */
  isWave?: boolean;
};

export function PowerRatioRing({power, capacity, isRow = false, isWave = false}: PowerRatioRingProps) {
  const ratio = ratioOf(power, capacity);
  return (
    <View style={isRow ? styles.row : styles.column}>
      {isWave ? (
        <ChargeWaveView size={scaleSize(112)} powerPercent={ratio} />
      ) : (
        <RingChart
          size={scaleSize(isRow ? 124 : 152)}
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
      )}
      <View style={isRow ? styles.values : styles.valuesBelow}>
        <Value title={i18nt('l9')} value={convert(power, VarType.POWER)} />
        <View style={isRow ? styles.line : styles.lineBetween} />
        <Value title={i18nt('all82')} value={convert(capacity, VarType.CAPACITY)} />
      </View>
    </View>
  );
}

const Value = ({title, value}: {title: string; value: UnitValue}) => (
  <View style={styles.value}>
    <SubText t12 color={ColorPalette.f707487} numberOfLines={2}>
      {title}
    </SubText>
    <UnitText isPlain value={value} />
  </View>
);

/** Per cent, with two decimals; "0" while either value is not known. */
export function ratioOf(power: PlantValue | undefined, capacity: PlantValue | undefined): string {
  const isKnown = convert(power, VarType.POWER).isValid && convert(capacity, VarType.CAPACITY).isValid;
  if (!isKnown || !(Number(capacity) > 0)) return '0';
  return format({value: Math.min(Number(power) / 10 / Number(capacity), 100)});
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s32,
    paddingHorizontal: spacing.s16,
    paddingTop: spacing.s20,
    paddingBottom: spacing.s8,
  },
  column: {alignItems: 'center', rowGap: spacing.s24, paddingTop: spacing.s24},
  ratio: {fontSize: setFontSize(24)},
  values: {flex: 1},
  valuesBelow: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s32},
  value: {rowGap: spacing.s4},
  line: {
    width: scaleSize(64),
    height: 1,
    marginVertical: spacing.s8,
    backgroundColor: ColorPalette.divideLine,
  },
  lineBetween: {width: 1, height: scaleSize(32), backgroundColor: ColorPalette.divideLine},
});
