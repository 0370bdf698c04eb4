/** The questions that charts ask: which history of which day, month or year. */
import {PeriodType} from '@/foundation/enums/periodType';
import {PlantGridType} from '@/foundation/enums/plant';
import {twoDigits} from '@/foundation/units/dateTime';
import {dayInZone, startOfDay} from '@/foundation/units/zoneDays';
import type {ChartPeriod} from '@/plant/plantCharts';
import {
  getPlantEnergyAnalysis4Day,
  getPlantEnergyAnalysis4Month,
  getPlantEnergyAnalysis4Total,
  getPlantEnergyAnalysis4Year,
  getPlantPower4Day,
  getPlantPower4Month,
  getPlantPower4Total,
  getPlantPower4Year,
  getStoragePlantPower4Day,
  getStoragePlantPower4Month,
  getStoragePlantPower4Total,
  getStoragePlantPower4Year,
} from '@/plant/services/historyService';

const plain = {
  [PeriodType.Day]: getPlantPower4Day,
  [PeriodType.Month]: getPlantPower4Month,
  [PeriodType.Year]: getPlantPower4Year,
  [PeriodType.Total]: getPlantPower4Total,
};
/**
 * Typed as `typeof plain`, so no period can be missing and each request must fit the type of its
 * counterpart. That lets powerRequest swap the tables without its callers noticing.
 */
const withBattery: typeof plain = {
  [PeriodType.Day]: getStoragePlantPower4Day,
  [PeriodType.Month]: getStoragePlantPower4Month,
  [PeriodType.Year]: getStoragePlantPower4Year,
  [PeriodType.Total]: getStoragePlantPower4Total,
};

/**
 * An unknown grid type, null or undefined gives false, so powerRequest then uses the requests in
 * `plain`.
 */
export const hasBattery = (gridType: string | null | undefined): boolean =>
  gridType === PlantGridType.GEN_GRID_USE_BTR.key;

export const powerRequest = (gridType: string | null | undefined, period: ChartPeriod) =>
  (hasBattery(gridType) ? withBattery : plain)[period];

export const analysisRequests = {
  [PeriodType.Day]: getPlantEnergyAnalysis4Day,
  [PeriodType.Month]: getPlantEnergyAnalysis4Month,
  [PeriodType.Year]: getPlantEnergyAnalysis4Year,
  [PeriodType.Total]: getPlantEnergyAnalysis4Total,
};

/**
 * A distance, not a count: if it is 2024 at the plant, the range starts in 2004 and spans 21
 * calendar years with both ends.
 */
const YEARS_SHOWN = 20;

/** What "all years" are, up to the one that it is at the plant. */
export function allYears(timezone?: string | null) {
  // Date.now() counts milliseconds, hence the division to seconds. Around New Year, the plant can
  // be in another year than the phone.
  const endYear = dayInZone(Date.now() / 1000, timezone).year;
  return {startYear: String(endYear - YEARS_SHOWN), endYear};
}

/** `date` names a day by the phone's calendar; the day itself is the plant's. */
export function buildPlantHistoryParams(date: Date, timezone: string) {
  // getMonth counts from 0, hence the + 1. For 5 March 2024 on the phone, zeroClock is computed
  // from 2024, 3 and 5 as the start of that day at the plant.
  const [year, month, day] = [date.getFullYear(), date.getMonth() + 1, date.getDate()];
  return {
    year: String(year),
    month: twoDigits(month),
    day: twoDigits(day),
    zeroClock: startOfDay({year, month, day}, timezone),
    ...allYears(timezone),
  };
}
