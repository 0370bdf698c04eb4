/** The totals and the series of the header chart of a plant, by grid type and period. */
import type {MessageKey} from '@/catalogue';
import {Constant} from '@/foundation/config/constant';
import {PlantGridType} from '@/foundation/enums/plant';
import {i18nt} from '@/foundation/i18n/i18n';
import type {HeaderChartSeries, HeaderChartTotal} from '@/store/records/plantHeaderChart';
import {ColorPalette} from '@/theme/palette';

/** The keys of the values, separated by spaces, for homes and for commercial plants. */
type Variants = {home: string; business: string};
/** The series by grid type. A "+" marks those that are selected by default. */
type SeriesTable = Partial<Record<string, Variants>>;

/**
 * The tables below use the `key` of these grid types as property names, so `getHeaderChartConfig`
 * has to be given that key and not the enum entry.
 */
const {GEN_GRID, CENTRALIZED_FULLY, GEN_GRID_USE, GEN_GRID_USE_BTR} = PlantGridType;

/**
 * None of these names has a "+", so the series start deselected. Entries are separated by exactly
 * one space, because the lists are later split on a single space.
 */
const exchanged = 'useValue gridValue buyValue';
const stored = `${exchanged} chargeValue dischargeValue`;
/**
 * Used only for `GEN_GRID_USE_BTR`. The three marked entries, `generationPower`, `usePower` and
 * `batterySoc`, start selected.
 */
const powers =
  '+generationPower +usePower wirePower gridPower buyPower batteryPower chargePower dischargePower +batterySoc';

/**
 * The order of the names in a string is the order of the series in the result. A grid type without
 * a row here has no chart for the day, so a new grid type needs a row both here and in
 * `barSeries`.
 */
const daySeries: SeriesTable = {
  [GEN_GRID.key]: {
    home: '+generationPower temperature',
    business: '+generationPower temperature irradiateIntensity',
  },
  [CENTRALIZED_FULLY.key]: {
    home: 'generationPower temperature',
    business: '+generationPower temperature irradiateIntensity',
  },
  [GEN_GRID_USE.key]: {
    home: '+generationPower usePower gridPower buyPower temperature',
    business: '+generationPower usePower gridPower buyPower irradiateIntensity temperature',
  },
  [GEN_GRID_USE_BTR.key]: {
    home: `${powers} temperature`,
    business: `${powers} irradiateIntensity temperature`,
  },
};

/** Returns the series of a bar chart. Only months include the temperature. */
function barSeries(temperature: '' | ' temperature'): SeriesTable {
  // `temperature` brings its own leading space, so it can be appended directly and '' adds
  // nothing. A space written here as well would make two in a row, and splitting would then yield
  // a series with an empty type.
  const production = '+generationValue fullPowerHoursDay';
  const plain = {
    home: production + temperature,
    business: `${production}${temperature} irradiate pr`,
  };
  // Puts the energy values between the production and the remaining series. For homes,
  // `metered(exchanged)` without temperature gives "+generationValue fullPowerHoursDay useValue
  // gridValue buyValue", which is five series with only the first selected.
  const metered = (values: string) => ({
    home: `${production} ${values}${temperature}`,
    business: `${production} ${values} irradiate pr${temperature}`,
  });
  // The first two grid types share one object, so a change made to one of them in place would also
  // show in the other.
  return {
    [GEN_GRID.key]: plain,
    [CENTRALIZED_FULLY.key]: plain,
    [GEN_GRID_USE.key]: metered(exchanged),
    [GEN_GRID_USE_BTR.key]: metered(stored),
  };
}

/**
 * Names of totals must not have a "+". Only the series have the marker removed, so here it would
 * stay in the type and no title would be found.
 */
const figures = 'generationValue fullPowerHoursDay';
const allFigures = {home: figures, business: `${figures} irradiate pr`};

/**
 * Each period pairs the totals with the series by grid type. The totals depend only on the
 * audience, not on the grid type. For commercial plants, the day lists its totals in a different
 * order, and `total` has no `pr` among its totals although its series include it.
 */
const charts = {
  day: {
    figures: {home: figures, business: 'generationValue irradiate fullPowerHoursDay pr'},
    series: daySeries,
  },
  month: {figures: allFigures, series: barSeries(' temperature')},
  year: {figures: allFigures, series: barSeries('')},
  total: {figures: {home: figures, business: `${figures} irradiate`}, series: barSeries('')},
};

/**
 * Derived from `charts`, so a period added there is a compile error in `titles` until it has
 * titles too.
 */
export type HeaderChartPeriod = keyof typeof charts;

/**
 * A power and the matching energy value share a color, such as `usePower` and `useValue`, so a
 * quantity looks the same in the day chart and in the bar charts. A type without an entry is drawn
 * in black.
 */
const colors: Partial<Record<string, string>> = {
  generationPower: ColorPalette.chartPower,
  generationValue: ColorPalette.chartPower,
  usePower: ColorPalette.chartUsePower,
  useValue: ColorPalette.chartUsePower,
  gridPower: ColorPalette.chartGridPower,
  gridValue: ColorPalette.chartGridPower,
  buyPower: ColorPalette.chartBuyPower,
  buyValue: ColorPalette.chartBuyPower,
  wirePower: ColorPalette.chartWirePower,
  batteryPower: ColorPalette.chartBatteryPower,
  chargePower: ColorPalette.chartChargePower,
  chargeValue: ColorPalette.chartChargePower,
  dischargePower: ColorPalette.chartDisChargePower,
  dischargeValue: ColorPalette.chartDisChargePower,
  batterySoc: ColorPalette.chartBatterySoc,
  temperature: ColorPalette.chartTemperature,
  irradiateIntensity: ColorPalette.chartIrradiateIntensity,
  irradiate: ColorPalette.chartIrradiate,
  fullPowerHoursDay: ColorPalette.chartFullpowerhoursday,
  pr: ColorPalette.chartPr,
};

/**
 * The keys are plain strings and the table is partial, so the compiler does not report a missing
 * title. It shows up only as the placeholder text from `getText`.
 */
type Titles = Partial<Record<string, MessageKey>>;

/**
 * Totals and series have separate titles because the same type occurs in both. In the month,
 * `generationValue` is 'businessKey_121_1_20' as a total and 'businessKey_121_1_172' as a series.
 * Year and total have no title for the temperature, as their series never include it.
 */
const titles: Record<HeaderChartPeriod, {figures: Titles; series: Titles}> = {
  day: {
    figures: {
      generationValue: 'businessKey_121_1_0',
      fullPowerHoursDay: 'businessKey_121_1_1',
      irradiate: 'businessKey_121_1_3',
      pr: 'businessKey_121_0_0',
    },
    series: {
      generationPower: 'businessKey_121_1_113',
      usePower: 'businessKey_121_1_114',
      wirePower: 'businessKey_121_1_115',
      gridPower: 'businessKey_121_1_116',
      buyPower: 'businessKey_121_1_117',
      batteryPower: 'businessKey_121_1_118',
      chargePower: 'businessKey_121_1_119',
      dischargePower: 'businessKey_121_1_120',
      batterySoc: 'businessKey_121_1_121',
      temperature: 'businessKey_121_1_122',
      irradiateIntensity: 'businessKey_121_1_132',
    },
  },
  month: {
    figures: {
      generationValue: 'businessKey_121_1_20',
      fullPowerHoursDay: 'businessKey_121_1_21',
      irradiate: 'businessKey_121_1_24',
      pr: 'businessKey_121_1_25',
    },
    series: {
      generationValue: 'businessKey_121_1_172',
      fullPowerHoursDay: 'businessKey_121_1_173',
      useValue: 'businessKey_121_1_174',
      gridValue: 'businessKey_121_1_175',
      buyValue: 'businessKey_121_1_176',
      chargeValue: 'businessKey_121_1_177',
      dischargeValue: 'businessKey_121_1_178',
      irradiate: 'businessKey_121_1_179',
      pr: 'businessKey_121_1_180',
      temperature: 'businessKey_121_1_181',
    },
  },
  year: {
    figures: {
      generationValue: 'businessKey_121_1_46',
      fullPowerHoursDay: 'businessKey_121_1_47',
      irradiate: 'businessKey_121_1_48',
      pr: 'businessKey_121_1_49',
    },
    series: {
      generationValue: 'businessKey_121_1_213',
      fullPowerHoursDay: 'businessKey_121_1_214',
      useValue: 'businessKey_121_1_215',
      gridValue: 'businessKey_121_1_216',
      buyValue: 'businessKey_121_1_217',
      chargeValue: 'businessKey_121_1_218',
      dischargeValue: 'businessKey_121_1_219',
      irradiate: 'businessKey_121_1_220',
      pr: 'businessKey_121_1_221',
    },
  },
  total: {
    figures: {
      generationValue: 'businessKey_121_1_68',
      fullPowerHoursDay: 'businessKey_121_1_69',
      irradiate: 'businessKey_121_1_72',
    },
    series: {
      generationValue: 'businessKey_121_1_253',
      fullPowerHoursDay: 'businessKey_121_1_254',
      useValue: 'businessKey_121_1_255',
      gridValue: 'businessKey_121_1_256',
      buyValue: 'businessKey_121_1_257',
      chargeValue: 'businessKey_121_1_258',
      dischargeValue: 'businessKey_121_1_259',
      irradiate: 'businessKey_121_1_260',
      pr: 'businessKey_121_1_261',
    },
  },
};

/**
 * The tables hold message keys only. The text is looked up on each call, when the configuration is
 * built.
 */
const getText = (table: Titles, type: string) => {
  const title = table[type];
  return title ? i18nt(title) : Constant.NO_DATA_SHOW;
};

/** Returns the totals and the series of the chart, or undefined if plants with this grid type have no header chart. */
export function getHeaderChartConfig(
  period: HeaderChartPeriod,
  gridType: string | undefined,
  isHome: boolean,
) {
  const audience = isHome ? 'home' : 'business';
  // `undefined` cannot be an index, hence the fallback to ''. A grid type without a row ends the
  // optional chain with `undefined`, which the next line passes on to the caller.
  const series = charts[period].series[gridType ?? '']?.[audience];
  if (!series) return undefined;
  return {
    figures: charts[period].figures[audience]
      .split(' ')
      .map<HeaderChartTotal>(type => ({type, text: getText(titles[period].figures, type)})),
    series: series.split(' ').map<HeaderChartSeries>(entry => {
      // Removes the marker, of which an entry has at most one. "+usePower" becomes `usePower` and
      // differs from the entry, so `isSelected` is true. "wirePower" stays the same, so
      // `isSelected` is false. `isSelect` is true for every series.
      const type = entry.replace('+', '');
      return {
        type,
        text: getText(titles[period].series, type),
        selectedBgColor: colors[type] ?? ColorPalette.black,
        isSelect: true,
        isSelected: entry !== type,
      };
    }),
  };
}
