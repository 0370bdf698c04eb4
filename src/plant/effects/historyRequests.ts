/** Selects the requests for the energy history of a plant, and builds their parameters. */
import {PeriodType} from '@/foundation/enums/periodType';
import {PlantGridType} from '@/foundation/enums/plant';
import {padToTwoDigits} from '@/foundation/units/dateTime';
import {getDayInZone, getStartOfDay} from '@/foundation/units/zoneDays';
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

const powerRequests = {
  [PeriodType.Day]: getPlantPower4Day,
  [PeriodType.Month]: getPlantPower4Month,
  [PeriodType.Year]: getPlantPower4Year,
  [PeriodType.Total]: getPlantPower4Total,
};
const storagePowerRequests: typeof powerRequests = {
  [PeriodType.Day]: getStoragePlantPower4Day,
  [PeriodType.Month]: getStoragePlantPower4Month,
  [PeriodType.Year]: getStoragePlantPower4Year,
  [PeriodType.Total]: getStoragePlantPower4Total,
};

export const hasBattery = (gridType: string | null | undefined): boolean =>
  gridType === PlantGridType.GEN_GRID_USE_BTR.key;

export const getPowerHistoryRequest = (gridType: string | null | undefined, period: ChartPeriod) =>
  (hasBattery(gridType) ? storagePowerRequests : powerRequests)[period];

export const energyAnalysisRequests = {
  [PeriodType.Day]: getPlantEnergyAnalysis4Day,
  [PeriodType.Month]: getPlantEnergyAnalysis4Month,
  [PeriodType.Year]: getPlantEnergyAnalysis4Year,
  [PeriodType.Total]: getPlantEnergyAnalysis4Total,
};

const YEARS_SHOWN = 20;

/** Returns the first and the last year for the period "Total". The last one is the current year at the plant. */
export function getTotalPeriodYears(timezone?: string | null) {
  const endYear = getDayInZone(Date.now() / 1000, timezone).year;
  return {startYear: String(endYear - YEARS_SHOWN), endYear};
}

/**
 * Builds the request parameters for a day. `date` is a calendar day at the plant, and its time is ignored. `zeroClock`
 * is the start of that day in epoch seconds.
 */
export function buildPlantHistoryParams(date: Date, timezone: string) {
  const [year, month, day] = [date.getFullYear(), date.getMonth() + 1, date.getDate()];
  return {
    year: String(year),
    month: padToTwoDigits(month),
    day: padToTwoDigits(day),
    zeroClock: getStartOfDay({year, month, day}, timezone),
    ...getTotalPeriodYears(timezone),
  };
}
