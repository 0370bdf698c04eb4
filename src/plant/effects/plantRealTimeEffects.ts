/** Effect handlers that load the current values of the open plant. */
import {getDateInZone} from '@/charts/period/getDateInZone';
import {OPTIONAL_DATA_TIMEOUT} from '@/common/effects/optionalData';
import {checkShouldShowPowerAnalysis} from '@/domain/plants/gridTypeChecks';
import {getStoragePlantFlowInfo} from '@/domain/plants/plantService';
import {PeriodType} from '@/foundation/enums/periodType';
import {getPlantPowerAnalysisDate} from '@/plant/plantActions';
import {getChartKey, getChartTimeZone} from '@/plant/plantCharts';
import type {Action} from '@/store/action';
import {
  REQUEST_PLANT_CHART_DATA,
  REQUEST_PLANT_REAL_TIME_DATA,
  REQUEST_PLANT_SHARE_CHART_DATA,
  REQUEST_PLANT_STORAGE_PLANT_FLOW_INFO,
} from '@/store/actionTypes';
import {cancelOn} from '@/store/effects/cancelOn';
import {withPageStatus, type PageStatusPayload} from '@/store/effects/pageStatus';
import {cancel, delay, fork, put, select, type SagaGenerator} from '@/store/effects/saga';
import type {TotalsFromDevices} from '@/store/records/plantEnergy';
import type {PlantId} from '@/store/records/plantListRecord';
import {hasBattery} from './historyRequests';
import {loadRealTimeData} from './loadRealTimeData';
import {requestData, updateOpenPlant} from './openPlantHelpers';

type RealTimeRequest = {
  plantId: PlantId;
  dataSource?: TotalsFromDevices;
  timezone?: string;
  powerSystemType?: string;
  isNeedShare?: boolean;
};

/** Loads the current values of a plant, and then the charts of the latest day with data. */
export function* getPlantDataBoardData({payload}: Action<RealTimeRequest>): SagaGenerator<void> {
  const {plantId, powerSystemType, isNeedShare} = payload;
  let requestedDay: string | undefined;

  /**
   * Loads the charts and the energy analysis of the latest day with data, unless they have already been requested for
   * that day.
   */
  function* loadDataOfLatestDay(): SagaGenerator<void> {
    const {plantId: openPlantId, timezone, maxDate} = yield* select(state => state.plantDetail);
    // If the user has opened another plant in the meantime, this chart request would cancel the one for that plant.
    if (String(openPlantId) !== String(plantId)) return;
    const latest = maxDate ?? new Date();
    const date = getDateInZone(latest, getChartTimeZone(timezone));
    if (date.toDateString() === requestedDay) return;
    requestedDay = date.toDateString();
    if (!maxDate) yield* updateOpenPlant(plantId, {maxDate: latest});

    yield* reloadChartIfNeeded(plantId);
    if (isNeedShare) yield* put({type: REQUEST_PLANT_SHARE_CHART_DATA, payload: {plantId, date}});
    if (checkShouldShowPowerAnalysis(powerSystemType)) {
      yield* put(getPlantPowerAnalysisDate({plantId, periodType: PeriodType.Day, date: latest, timezone}));
    }
  }

  if (hasBattery(powerSystemType)) {
    yield* put({type: REQUEST_PLANT_STORAGE_PLANT_FLOW_INFO, payload: {plantId}});
  }
  // If the current values take too long, load the charts without waiting for them.
  const timeoutTask = yield* fork(function* () {
    yield* delay(OPTIONAL_DATA_TIMEOUT);
    yield* loadDataOfLatestDay();
  });
  yield* loadRealTimeData(payload, loadDataOfLatestDay);
  yield* cancel(timeoutTask);
}

/** Reloads the chart, unless the one for the current selection is complete or still loading. */
function* reloadChartIfNeeded(plantId: PlantId) {
  const plant = yield* select(state => state.plantDetail);
  const {question, state} = plant.chartSource ?? {};
  const isLoadedOrLoading = state === 'whole' || state === 'awaited';
  if (question === getChartKey(plant) && isLoadedOrLoading) return;
  yield* put({type: REQUEST_PLANT_CHART_DATA, payload: {plantId}});
}

/** Loads the power of the micro-inverters, generators and smart loads of a plant with a battery. */
export function* requestStoragePlantFlowInfo({
  payload: {plantId, refreshStatusReducerPath},
}: Action<PageStatusPayload & {plantId: PlantId}>) {
  yield* withPageStatus(
    {event: REQUEST_PLANT_STORAGE_PLANT_FLOW_INFO, page: refreshStatusReducerPath},
    function* () {
      yield* updateOpenPlant(plantId, {storagePlantFlowInfo: {}});
      const storagePlantFlowInfo = yield* requestData(() => getStoragePlantFlowInfo({plantId}));
      if (storagePlantFlowInfo) yield* updateOpenPlant(plantId, {storagePlantFlowInfo});
      return storagePlantFlowInfo;
    },
  );
}

export const plantRealTimeEffects = {
  [REQUEST_PLANT_REAL_TIME_DATA]: cancelOn('resetPlantDetail', getPlantDataBoardData),
  [REQUEST_PLANT_STORAGE_PLANT_FLOW_INFO]: requestStoragePlantFlowInfo,
};
