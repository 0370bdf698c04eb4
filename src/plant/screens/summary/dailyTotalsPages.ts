/** Creates the pages of `DailyTotalsPager`, with the income, production and consumption of a day. */
import type {MessageKey} from '@/catalogue';
import {checkShouldShowPowerAnalysis} from '@/domain/plants/gridTypeChecks';
import {PlantGridType} from '@/foundation/enums';
import {PeriodType} from '@/foundation/enums/periodType';
import {i18nt} from '@/foundation/i18n/i18n';
import {convert, VarType} from '@/foundation/units/units';
import {getDayInZone} from '@/foundation/units/zoneDays';
import {getAnalysisKey, getChartTimeZone} from '@/plant/plantCharts';
import type {PlantDetailState} from '@/store/records/plantDetailRecord';
import {formatIncome, type FormattedValue} from './formatIncome';

/**
 * `ShareRow` can name any field of the day, including dates and text, so `createShares` casts the
 * value it reads to this type.
 */
type Energy = PlantDetailState['analysisGenValue'] | undefined;

/** A part of the produced or used energy. Its values are missing until the energy analysis of the day is loaded. */
export type DailyTotalShare = Partial<FormattedValue> & {name: string; color: string; percent?: number};

/**
 * `shares` is undefined only on the income page, and `DailyTotalsPager` chooses its layout by
 * that.
 */
export type DailyTotalsPage = Partial<FormattedValue> & {title: string; shares?: DailyTotalShare[]};

/** The fields of the open plant from which the pages are created. */
export const dailyTotalsFields = [
  'powerSystemType',
  'incomeValue',
  'currency',
  'generationValueDay',
  'useValueDay',
  'maxDate',
  'timezone',
  'analysisOf',
  'analysisResult',
  'analysisGenValue',
  'analysisGenForGrid',
  'analysisGenForGridRatio',
  'analysisGenForUse',
  'analysisGenForUseRatio',
  'analysisGenForCharge',
  'analysisGenForChargeRatio',
  'analysisUseValue',
  'analysisUseFromBuy',
  'analysisUseFromBuyRatio',
  'analysisUseFromGen',
  'analysisUseFromGenRatio',
  'analysisUseFromDischarge',
  'analysisUseFromDischargeRatio',
] as const satisfies (keyof PlantDetailState)[];

type DayField = (typeof dailyTotalsFields)[number];

/**
 * Describes one share by the names of its fields, so that production and consumption can go
 * through the same code.
 */
type ShareRow = {
  name: MessageKey;
  color: string;
  value: DayField;
  ratio: DayField;
  /**
   * Marks a share that exists only for plants of the type `GEN_GRID_USE_BTR`; the others leave it
   * out.
   */
  forBattery?: true;
};

const YELLOW = '#F1CB42';
const ORANGE = '#F8814E';
const GREEN = '#00B476';

/**
 * The order matters beyond the display, because the last remaining share absorbs the rounding.
 * That is charging for a plant with a battery, and self-use for one without.
 */
const productionShares: ShareRow[] = [
  {
    name: 'plant_detail_tab_overview_selling_electricity',
    color: YELLOW,
    value: 'analysisGenForGrid',
    ratio: 'analysisGenForGridRatio',
  },
  {
    name: 'plant_detail_tab_overview_self_use',
    color: ORANGE,
    value: 'analysisGenForUse',
    ratio: 'analysisGenForUseRatio',
  },
  {
    name: 'plant_detail_tab_overview_charging_use',
    color: GREEN,
    value: 'analysisGenForCharge',
    ratio: 'analysisGenForChargeRatio',
    forBattery: true,
  },
];

/**
 * The battery share is in the middle here, so the share from generation comes last and absorbs the
 * rounding with or without a battery.
 */
const consumptionShares: ShareRow[] = [
  {
    name: 'plant_detail_tab_overview_from_grid',
    color: YELLOW,
    value: 'analysisUseFromBuy',
    ratio: 'analysisUseFromBuyRatio',
  },
  {
    name: 'plant_detail_tab_overview_from_discharge',
    color: ORANGE,
    value: 'analysisUseFromDischarge',
    ratio: 'analysisUseFromDischargeRatio',
    forBattery: true,
  },
  {
    name: 'plant_detail_tab_overview_from_generation',
    color: GREEN,
    value: 'analysisUseFromGen',
    ratio: 'analysisUseFromGenRatio',
  },
];

const {GEN_GRID, GEN_GRID_USE_BTR} = PlantGridType;

/**
 * Returns one to three pages in a fixed order. Income is always there, production needs a metered
 * plant or the type `GEN_GRID`, and consumption needs a metered plant.
 */
export function createDailyTotalsPages(plant: Pick<PlantDetailState, DayField>): DailyTotalsPage[] {
  const {powerSystemType, maxDate, timezone} = plant;
  // All values are of the latest day with data, which can be before today. The energy analysis has to be of that day,
  // too.
  const latestDay = maxDate && getDayInZone(maxDate.getTime() / 1000, getChartTimeZone(timezone));
  // Without a `maxDate` there is no day to compare, so the measured values are used. `Number`
  // accepts a result that arrives as text. The key contains both the period and the day, such as
  // "0 2024-5-2", so an analysis that was loaded for another day or period is not mixed with the
  // totals of this one.
  const isAnalysed =
    latestDay !== null &&
    Number(plant.analysisResult) === 1 &&
    plant.analysisOf === getAnalysisKey(PeriodType.Day, latestDay);
  const isMetered = checkShouldShowPowerAnalysis(powerSystemType);

  // Without an analysis, spreading `false` adds nothing, so the shares keep their names and
  // colours and the legend stays in place with placeholders. With one, a missing ratio counts as
  // 0. The filter has to run before the percentages are filled up, or the rest could go to a share
  // that is not shown.
  const createShares = (rows: ShareRow[]): DailyTotalShare[] => {
    const shares = rows
      .filter(({forBattery}) => !forBattery || powerSystemType === GEN_GRID_USE_BTR.key)
      .map(({name, color, value, ratio}) => ({
        name: i18nt(name),
        color,
        ...(isAnalysed && {
          percent: Math.floor(Number(plant[ratio] ?? 0)),
          ...formatEnergy(plant[value] as Energy),
        }),
      }));
    return fillUpTo100Percent(shares);
  };

  const income = {title: i18nt('plant_detail_tab_overview_daily_income'), ...formatIncome(plant)};
  if (!isMetered && powerSystemType !== GEN_GRID.key) return [income];

  // The total has to come from the same source as the shares: with an analysis of 1250 and a
  // measured value of 7, the page shows 1.25, not 7. The empty array for a plant that is not
  // metered still selects the layout with the ring.
  const production = {
    title: i18nt('meter_position_type_1'),
    ...formatEnergy(isAnalysed ? plant.analysisGenValue : plant.generationValueDay),
    shares: isMetered ? createShares(productionShares) : [],
  };
  if (!isMetered) return [income, production];

  const consumption = {
    title: i18nt('plant_detail_tab_overview_home_consumption'),
    ...formatEnergy(isAnalysed ? plant.analysisUseValue : plant.useValueDay),
    shares: createShares(consumptionShares),
  };
  return [income, production, consumption];
}

/**
 * Returns an empty object for a missing or invalid energy, so that the spread leaves `value` and
 * `unit` undefined and the pager can apply its defaults. The conversion also picks the unit, which
 * is why 1250 becomes "1.25".
 */
function formatEnergy(energy: Energy): Partial<FormattedValue> {
  const shown = convert(energy, VarType.ENERGY);
  return shown.isValid ? {value: shown.getValue()!, unit: shown.getUnit()} : {};
}

/** The percentages are rounded down, so their sum can be below 100. Adds the rest to the last one, unless it is 0. */
function fillUpTo100Percent(shares: DailyTotalShare[]): DailyTotalShare[] {
  const last = shares.at(-1);
  // Covers an empty list, shares without an analysis and a last share of 0, which must not receive
  // a rounding rest that does not belong to it. So 33, 20 and 0 stay as they are.
  if (!last?.percent) return shares;
  const others = shares.slice(0, -1);
  // Starts at 100 and subtracts all shares but the last: 33, 20 and 45 leave 100 - 33 - 20 = 47,
  // which replaces the 45.
  const rest = others.reduce((left, {percent = 0}) => left - percent, 100);
  return [...others, {...last, percent: rest}];
}
