/** Loads the energy analysis of a period: how the produced energy was used, and where the used energy came from. */
import type {Period} from '@/foundation/enums/periodType';
import type {CalendarDay} from '@/foundation/units/zoneDays';
import {createSelectedDateFields, getAnalysisKey, getChartTimeZone, isChartPeriod} from '@/plant/plantCharts';
import type {Action} from '@/store/action';
import {REQUEST_PLANT_POWER_ANALYSIS_DATA} from '@/store/actionTypes';
import {select} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';
import {energyAnalysisRequests, getTotalPeriodYears} from './historyRequests';
import {requestData, updateOpenPlant} from './openPlantHelpers';

type AnalysisRequest = {
  plantId: PlantId;
  /**
   * If omitted, the period stored for the open plant is used.
   */
  periodType?: Period;
  /**
   * Goes only into the stored selection. The request and `analysisOf` use `dateObject`, so both
   * must mean the same day.
   */
  date: Date;
  /** The day of `date` in the time zone of the plant. */
  dateObject: CalendarDay;
};

export function* getPlantPowerAnalysisData({payload}: Action<AnalysisRequest>) {
  const {plantId, date, dateObject} = payload;
  // Read before the first update, so `plant` still holds the previous selection when the new date
  // fields are derived from it.
  const plant = yield* select(state => state.plantDetail);
  const analysisPeriodType = payload.periodType ?? plant.analysisPeriodType;
  // Stored before the request, so the new selection applies at once and remains even if loading
  // fails.
  yield* updateOpenPlant(plantId, {
    analysisPeriodType,
    ...createSelectedDateFields('analysis', plant, analysisPeriodType, date),
  });
  // Other periods have no entry in `energyAnalysisRequests`; for them, only the selection changes.
  if (!isChartPeriod(analysisPeriodType)) return;

  // The years are sent for each period, not just for the total. If it is 2024 at the plant, they
  // are '2004' and 2024.
  const analysis = yield* requestData(() =>
    energyAnalysisRequests[analysisPeriodType]({
      systemId: plantId,
      ...dateObject,
      ...getTotalPeriodYears(getChartTimeZone(plant.timezone)),
    }),
  );
  // After a failure, the old values stay together with their old `analysisOf`, which still names
  // the selection they belong to.
  if (!analysis) return;
  // The key and the values are written in one update, so they cannot contradict each other.
  yield* updateOpenPlant(plantId, {
    analysisOf: getAnalysisKey(analysisPeriodType, dateObject),
    analysisResult: analysis.analysisResult,
    analysisNoResultValueList: analysis.noResultValueList ?? [],
    analysisGenValue: analysis.genValue,
    analysisUseValue: analysis.useValue,
    analysisGenForGrid: analysis.gvForGrid,
    analysisGenForUse: analysis.gvForUse,
    analysisGenForCharge: analysis.gvForCharge,
    analysisGenForGridRatio: analysis.gvForGridRatio,
    analysisGenForUseRatio: analysis.gvForUseRatio,
    analysisGenForChargeRatio: analysis.gvForChargeRatio,
    analysisUseFromBuy: analysis.uvFromBuy,
    analysisUseFromGen: analysis.uvFromGen,
    analysisUseFromDischarge: analysis.uvFromDischarge,
    analysisUseFromBuyRatio: analysis.uvFromBuyRatio,
    analysisUseFromGenRatio: analysis.uvFromGenRatio,
    analysisUseFromDischargeRatio: analysis.uvFromDischargeRatio,
  });
}

export const plantAnalysisEffects = {[REQUEST_PLANT_POWER_ANALYSIS_DATA]: getPlantPowerAnalysisData};
