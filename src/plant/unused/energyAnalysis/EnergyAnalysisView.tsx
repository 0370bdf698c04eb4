/*
 * Renders the energy analysis of one period: a period picker, then either two divided bars, for
 * production and for consumption, or a placeholder that explains why there is no result. Values,
 * dates and callbacks arrive as props, and a newly picked date leaves through `onDateChange`; the
 * view keeps no state of its own. The part tables decide which props each bar reads:
 * `createShares` builds prop names such as `genForUseValue` from their rows, formats the energies
 * and passes the shares to `EnergyShareBar`. `analysisResult` alone chooses between the bars and
 * the placeholder.
 */
import {Image, StyleSheet, View} from 'react-native';
import type {MessageKey} from '@/catalogue';
import {PeriodPicker} from '@/charts/period/PeriodPicker';
import type {PeriodBarProps} from '@/charts/period/usePeriodBar';
import {Constant} from '@/foundation/config/constant';
import {PlantGridType} from '@/foundation/enums';
import {PeriodType} from '@/foundation/enums/periodType';
import {i18nt} from '@/foundation/i18n/i18n';
import {interpolate} from '@/foundation/i18n/interpolate';
import {convert, VarType} from '@/foundation/units/units';
import type {ChartPeriod} from '@/plant/plantCharts';
import {formatMissingValues} from '@/plant/unused/formatMissingValues';
import noResultPicture from '@/resources/assets/no_chart.png';
import type {PlantValue} from '@/store/records/plantEnergy';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {type EnergyShare, EnergyShareBar} from './EnergyShareBar';

/**
 * Null and undefined both mean that there is no figure, as the props take their values in the form
 * in which the plant record holds them.
 */
type Energy = PlantValue | undefined;

/**
 * These names are prefixes: `Energies` appends `Value` and `Ratio` to each of them. A part added
 * here becomes visible only after it also gets a row in one of the part tables.
 */
type Part = 'genForUse' | 'genForCharge' | 'genForGrid' | 'useFromGen' | 'useFromDischarge' | 'useFromBuy';

/** Energies are in kWh, ratios in per cent of the produced or used energy. */
type Energies = {[Name in 'genValue' | 'useValue' | `${Part}Value` | `${Part}Ratio`]?: Energy};

type EnergyAnalysisViewProps = Energies &
  Pick<PeriodBarProps, 'dayDate' | 'monthDate' | 'yearDate' | 'maxDate' | 'onDateChange'> & {
    powerSystemType?: string | null;
    periodType: ChartPeriod;
    /** 1 if the energy analysis of the period is complete. */
    analysisResult?: number;
    /** The names of the values that are missing for the analysis, such as `genValue`. */
    noResultValueList?: readonly string[] | null;
    /**
     * Runs when the user presses the lower text of the placeholder, which is possible only while
     * no missing values are listed.
     */
    onExpDataErrorPress?: () => void;
  };

/**
 * Because the record needs a key for each `ChartPeriod`, a new period fails the type check until
 * both title tables have a text for it.
 */
type Titles = Record<ChartPeriod, MessageKey>;

const productionTitles: Titles = {
  [PeriodType.Day]: 'businessKey_121_1_0',
  [PeriodType.Month]: 'businessKey_121_1_20',
  [PeriodType.Year]: 'businessKey_121_1_44',
  [PeriodType.Total]: 'businessKey_121_1_68',
};
const consumptionTitles: Titles = {
  [PeriodType.Day]: 'businessKey_121_1_152',
  [PeriodType.Month]: 'businessKey_121_1_196',
  [PeriodType.Year]: 'businessKey_121_1_236',
  [PeriodType.Total]: 'effect_plantDetail_151_1_7',
};

const {powerAnalysis: colors} = ColorPalette;

/**
 * A row with `isOfBattery` is left out for plants whose grid type has no battery part in this
 * analysis.
 */
type PartRow = {part: Part; title: MessageKey; color: string; isOfBattery?: true};

/**
 * The order of the rows is the order of the coloured segments from left to right, and of the
 * legend lines from top to bottom.
 */
const productionParts: PartRow[] = [
  {part: 'genForUse', title: 'effect_plantDetail_151_1_8', color: colors.genForUse},
  {part: 'genForCharge', title: 'effect_plantDetail_151_1_22', color: colors.genForCharge, isOfBattery: true},
  {part: 'genForGrid', title: 'effect_plantDetail_151_1_9', color: colors.genForGrid},
];
const consumptionParts: PartRow[] = [
  {part: 'useFromGen', title: 'effect_plantDetail_151_1_10', color: colors.useFromGen},
  {
    part: 'useFromDischarge',
    title: 'effect_plantDetail_151_1_25',
    color: colors.useForDischarge,
    isOfBattery: true,
  },
  {part: 'useFromBuy', title: 'effect_plantDetail_151_1_11', color: colors.useFromBuy},
];

/** Shows how the energy that a plant produced in a period was used, and where the used energy came from. */
export function EnergyAnalysisView(analysis: EnergyAnalysisViewProps) {
  const {periodType, powerSystemType, analysisResult} = analysis;
  // Battery rows stay only if the grid type equals the `GEN_GRID_USE_BTR` key, so a null or
  // unknown type leaves two of the three shares. The remaining ratios are not rescaled: with 50,
  // 20 and 30 per cent, dropping the 20 leaves segments of 50 and 30, and the rest of the bar
  // shows its background. `?? undefined` is needed because `percent` does not accept null.
  const createShares = (parts: PartRow[]): EnergyShare[] =>
    parts
      .filter(({isOfBattery}) => !isOfBattery || powerSystemType === PlantGridType.GEN_GRID_USE_BTR.key)
      .map(({part, title, color}) => ({
        title: i18nt(title),
        value: formatEnergy(analysis[`${part}Value`]),
        percent: analysis[`${part}Ratio`] ?? undefined,
        color,
      }));

  // `Number` lets the text '1' count as complete as well, while undefined becomes NaN and leads to
  // the placeholder. The range of the "total" period starts in 2020 and ends with the current year
  // of the device, read again at each rendering.
  return (
    <View style={styles.view}>
      <SubText t15 color={ColorPalette.black} style={styles.title}>
        {i18nt('plant529')}
      </SubText>
      <PeriodPicker
        day
        month
        year
        total
        originPeriodType={periodType}
        dayDate={analysis.dayDate}
        monthDate={analysis.monthDate}
        yearDate={analysis.yearDate}
        totalDate={`2020-${new Date().getFullYear()}`}
        maxDate={analysis.maxDate}
        onDateChange={analysis.onDateChange}
      />
      {Number(analysisResult) === 1 ? (
        <>
          <EnergyShareBar
            title={i18nt(productionTitles[periodType])}
            value={formatEnergy(analysis.genValue)}
            shares={createShares(productionParts)}
          />
          <EnergyShareBar
            title={i18nt(consumptionTitles[periodType])}
            value={formatEnergy(analysis.useValue)}
            shares={createShares(consumptionParts)}
          />
        </>
      ) : (
        <NoResult missing={analysis.noResultValueList ?? []} onPress={analysis.onExpDataErrorPress} />
      )}
    </View>
  );
}

/**
 * The conversion picks both the number and its unit, so the two must be taken from the same
 * result. An energy that cannot be converted is shown as the "no data" text, without a unit.
 */
function formatEnergy(energy: Energy): string {
  const shown = convert(energy, VarType.ENERGY);
  return shown.isValid ? `${shown.getValue()} ${shown.getUnit()}` : Constant.NO_DATA_SHOW;
}

/**
 * With missing names, such as `['genValue']`, the lower text lists them and cannot be pressed.
 * With an empty list it shows a different message, and a press calls `onPress` if there is one.
 * The caller replaces a null list by an empty one, so `missing.length` can be read without a
 * check.
 */
function NoResult({missing, onPress}: {missing: readonly string[]; onPress?: () => void}) {
  return (
    <View style={styles.noResult}>
      <Image source={noResultPicture} style={styles.picture} />
      <SubText t15 color={ColorPalette.f252B3A} style={styles.centred}>
        {i18nt('plant558')}
      </SubText>
      <SubTouchableOpacity disabled={missing.length > 0 || !onPress} onPress={onPress}>
        <SubText t11 color={ColorPalette.f92959C} style={styles.centred}>
          {missing.length > 0
            ? interpolate(i18nt('plant555'), formatMissingValues(missing))
            : i18nt('plant557')}
        </SubText>
      </SubTouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  view: {backgroundColor: ColorPalette.white},
  title: {padding: spacing.s16},
  noResult: {
    alignItems: 'center',
    rowGap: spacing.s8,
    paddingHorizontal: spacing.s16,
    paddingTop: spacing.s24,
    paddingBottom: spacing.s32,
  },
  picture: {width: scaleSize(162), height: scaleSize(122)},
  centred: {textAlign: 'center'},
});
