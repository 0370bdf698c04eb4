/** The totals of a plant for the period of its chart, such as production and consumption. */
import type {MessageKey} from '@/catalogue';
import {Constant} from '@/foundation/config/constant';
import {PeriodType, type Period} from '@/foundation/enums/periodType';
import {i18nt} from '@/foundation/i18n/i18n';
import {formatInZone} from '@/foundation/units/dateTime';
import {convert, VarType, type UnitValue, type ValueKind} from '@/foundation/units/units';

/**
 * A row before its value is known. `buildPlantChartStatisticsDataList` looks up the value, and
 * uses `isLastDayShown` only to filter, so the flag isn't part of its result.
 */
export type StatisticsDataType = {
  title: string;
  /**
   * Also the name of the field in `ChartStatistics` that holds the value, so it has to match the
   * response exactly.
   */
  key: string;
  unit: ValueKind;
  /** False if the value is only final at the end of the day. It is then hidden on the latest day. */
  isLastDayShown: boolean;
};

export type ChartStatisticsRow = Pick<StatisticsDataType, 'title' | 'key' | 'unit'> & {value: UnitValue};

/** The statistics in a response: the date, such as `20240501`, and the value of each row by its key. */
export type ChartStatistics = {acceptDay?: string | number | null} & Record<
  string,
  number | string | null | undefined
>;

/**
 * Unit and visibility of a row, shared by the four periods. A key used in a title list needs an
 * entry here. The type accepts any string, so the compiler doesn't notice a missing one: the row
 * would then have no unit, and would be hidden on the latest day.
 */
const rowOptions: Record<string, Pick<StatisticsDataType, 'unit' | 'isLastDayShown'>> = {
  generationValue: {unit: VarType.ENERGY, isLastDayShown: true},
  fullPowerHoursDay: {unit: VarType.HOUR, isLastDayShown: true},
  irradiate: {unit: VarType.IRRADIATE, isLastDayShown: true},
  pr: {unit: VarType.PERCENT, isLastDayShown: false},
  cpr: {unit: VarType.PERCENT, isLastDayShown: false},
  theoreticalGeneration: {unit: VarType.ENERGY, isLastDayShown: false},
  useValue: {unit: VarType.ENERGY, isLastDayShown: true},
  chargeValue: {unit: VarType.ENERGY, isLastDayShown: true},
  dischargeValue: {unit: VarType.ENERGY, isLastDayShown: true},
};

type Titles = Partial<Record<keyof typeof rowOptions, MessageKey>>;

/**
 * Spread at the end of each title list, so these rows come last.
 */
const consumptionAndBatteryTitles: Titles = {
  useValue: 'report39',
  chargeValue: 'plant487',
  dischargeValue: 'plant488',
};

/**
 * The order of the keys is the order of the rows, because `Object.entries` keeps the order in
 * which such keys were added.
 */
const dayTitles: Titles = {
  generationValue: 'businessKey_121_1_0',
  fullPowerHoursDay: 'businessKey_121_1_1',
  irradiate: 'businessKey_121_1_3',
  pr: 'businessKey_121_1_141',
  cpr: 'l130',
  theoreticalGeneration: 'l68',
  ...consumptionAndBatteryTitles,
};
const monthTitles: Titles = {
  generationValue: 'businessKey_121_1_182',
  fullPowerHoursDay: 'businessKey_121_1_183',
  irradiate: 'businessKey_121_1_186',
  theoreticalGeneration: 'l69',
  pr: 'businessKey_121_1_187',
  cpr: 'm52',
  ...consumptionAndBatteryTitles,
};
/**
 * Without `cpr`, as in the totals: a `cpr` value in such a response gets no row.
 */
const yearTitles: Titles = {
  generationValue: 'businessKey_121_1_222',
  fullPowerHoursDay: 'businessKey_121_1_223',
  irradiate: 'businessKey_121_1_226',
  pr: 'businessKey_121_1_227',
  theoreticalGeneration: 'l70',
  ...consumptionAndBatteryTitles,
};
const totalTitles: Titles = {
  generationValue: 'effect_plantDetail_151_1_6',
  fullPowerHoursDay: 'businessKey_121_1_69',
  irradiate: 'businessKey_121_1_72',
  pr: 'businessKey_121_1_73',
  theoreticalGeneration: 'l132',
  ...consumptionAndBatteryTitles,
};

/**
 * Titles are translated on each call, not once when the module loads.
 */
const createRows = (titles: Titles): StatisticsDataType[] =>
  Object.entries(titles).map(([key, title]) => ({title: i18nt(title!), key, ...rowOptions[key]!}));

export const listPlantDayStatisticsDataType = () => createRows(dayTitles);
export const listPlantMonthStatisticsDataType = () => createRows(monthTitles);
export const listPlantYearStatisticsDataType = () => createRows(yearTitles);
export const listPlantTotalStatisticsDataType = () => createRows(totalTitles);

/**
 * A period without an entry gets an empty list of rows.
 */
const rowsByPeriod: Partial<Record<Period, () => StatisticsDataType[]>> = {
  [PeriodType.Day]: listPlantDayStatisticsDataType,
  [PeriodType.Month]: listPlantMonthStatisticsDataType,
  [PeriodType.Year]: listPlantYearStatisticsDataType,
  [PeriodType.Total]: listPlantTotalStatisticsDataType,
};

export function buildPlantChartStatisticsDataList({
  statisticData,
  periodType,
  maxDate,
  timezone,
}: {
  statisticData: ChartStatistics | null | undefined;
  periodType: Period;
  maxDate: Date | null;
  timezone: string | null | undefined;
}): ChartStatisticsRow[] {
  if (!statisticData) return [];
  // `acceptDay` can be a number, so it is compared as text. The latest date is formatted in the
  // zone of the plant: 20:00 UTC on 1 May is already 2 May in Shanghai. `formatInZone` takes
  // seconds, hence the division. If `maxDate` is null, `Number` gives 0, a moment at the start of
  // 1970, which no current day matches.
  const isLatestDay =
    periodType === PeriodType.Day &&
    String(statisticData.acceptDay) ===
      formatInZone(Number(maxDate) / 1000, timezone, Constant.DATE_FOMRATER.CHART_STATISTICS_DATE);
  const rows = rowsByPeriod[periodType]?.() ?? [];
  // On the latest day, `pr`, `cpr` and `theoreticalGeneration` are dropped, which leaves 6 of the
  // 9 day rows. A row whose value is missing from the response stays, and `convert` receives
  // undefined.
  return rows
    .filter(({isLastDayShown}) => isLastDayShown || !isLatestDay)
    .map(({title, key, unit}) => ({title, key, unit, value: convert(statisticData[key], unit)}));
}
