/** Which figures and series the chart in the header of a plant has, by kind of plant and period. */
import {PlantGridType} from '@/foundation/enums/plant';
import type {HeaderChartSeries} from '@/store/plantDetailRecord';
import {ColorPalette} from '@/theme/palette';

/** Homes see less than businesses. */
type Variants = {home: string; business: string};
/** By the key of the plant's connection to the grid. "+" marks the series that are shown at first. */
type SeriesTable = Partial<Record<string, Variants>>;

/**
 * Only these four connections have rows in the series tables, so headerChartOf returns undefined
 * for the others.
 */
const {GEN_GRID, CENTRALIZED_FULLY, GEN_GRID_USE, GEN_GRID_USE_BTR} = PlantGridType;

/**
 * Names in these lists are separated by exactly one space. headerChartOf splits on it, so a
 * doubled or trailing space would produce a series with an empty type.
 */
const exchanged = 'useValue gridValue buyValue';
const stored = `${exchanged} chargeValue dischargeValue`;
/**
 * Three of these nine series start selected: generationPower, usePower and batterySoc.
 */
const powers =
  '+generationPower +usePower wirePower gridPower buyPower batteryPower chargePower dischargePower +batterySoc';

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

/** A month also has the temperature of each day. */
function barSeries(temperature: '' | ' temperature'): SeriesTable {
  // The argument brings its own leading space, so that an empty one leaves no stray separator. The
  // plain home row becomes "+generationValue fullPowerHoursDay temperature" for a month and
  // "+generationValue fullPowerHoursDay" for a year.
  const production = '+generationValue fullPowerHoursDay';
  const plain = {
    home: production + temperature,
    business: `${production}${temperature} irradiate pr`,
  };
  // Puts the energy values after the production. With exchanged and no temperature, a home gets
  // generationValue, fullPowerHoursDay, useValue, gridValue and buyValue, of which only the first
  // starts selected.
  const metered = (values: string) => ({
    home: `${production} ${values}${temperature}`,
    business: `${production} ${values} irradiate pr${temperature}`,
  });
  return {
    [GEN_GRID.key]: plain,
    [CENTRALIZED_FULLY.key]: plain,
    [GEN_GRID_USE.key]: metered(exchanged),
    [GEN_GRID_USE_BTR.key]: metered(stored),
  };
}

const figures = 'generationValue fullPowerHoursDay';
const allFigures = {home: figures, business: `${figures} irradiate pr`};

/**
 * The business figures of a day are the same four as in allFigures, but in another order, which
 * the result keeps.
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

export type HeaderChartPeriod = keyof typeof charts;

/**
 * Keyed by the name without "+". A power of the day chart and its value in the longer periods
 * share a colour, as gridPower and gridValue do, so a new series needs an entry under each of its
 * names.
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

/** The keys of the figures above the chart, and the series below them. Nothing for plants that have neither. */
export function headerChartOf(period: HeaderChartPeriod, gridType: string | undefined, isHome: boolean) {
  const audience = isHome ? 'home' : 'business';
  const series = charts[period].series[gridType ?? '']?.[audience];
  // Figures don't depend on the connection, but without a series row they are left out too, so
  // callers get both or nothing.
  if (!series) return undefined;
  return {
    figures: charts[period].figures[audience].split(' '),
    series: series.split(' ').map<HeaderChartSeries>(entry => {
      // The two names differ only if a "+" was removed, which is what isSelected tests below.
      // "+usePower" gives the type usePower, selected, and "temperature" stays as it is, not
      // selected. A type without a colour gets black.
      const type = entry.replace('+', '');
      return {
        type,
        selectedBgColor: colors[type] ?? ColorPalette.black,
        isSelect: true,
        isSelected: entry !== type,
      };
    }),
  };
}
