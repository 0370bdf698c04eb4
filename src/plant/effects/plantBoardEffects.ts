/** Effect handlers that load the current values of the open plant. */
import {dateInZone} from '@/charts/period/dateInZone';
import {PATIENCE} from '@/common/effects/patience';
import {checkShouldShowPowerAnalysis} from '@/domain/plants/meteredUse';
import {getStoragePlantFlowInfo} from '@/domain/plants/plantService';
import {PeriodType} from '@/foundation/enums/periodType';
import {getPlantPowerAnalysisDate} from '@/plant/plantActions';
import {chartQuestionOf, zoneOfCharts} from '@/plant/plantCharts';
import type {Action} from '@/store/action';
import {
  REQUEST_PLANT_CHART_DATA,
  REQUEST_PLANT_REAL_TIME_DATA,
  REQUEST_PLANT_SHARE_CHART_DATA,
  REQUEST_PLANT_STORAGE_PLANT_FLOW_INFO,
} from '@/store/actionTypes';
import {withPageStatus, type ForPage} from '@/store/effects/pageStatus';
import {cancel, delay, fork, put, select, type SagaGenerator} from '@/store/effects/saga';
import {until} from '@/store/effects/until';
import type {DataSource} from '@/store/records/plantEnergy';
import type {PlantId} from '@/store/records/plantListRecord';
import {askForPlant, updatePlant} from './openPlant';
import {hasBattery} from './plantHistory';
import {readPlantValues} from './plantRealTime';

type RealTimeRequest = {
  plantId: PlantId;
  dataSource?: DataSource;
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
    const date = dateInZone(latest, zoneOfCharts(timezone));
    if (date.toDateString() === requestedDay) return;
    requestedDay = date.toDateString();
    if (!maxDate) yield* updatePlant(plantId, {maxDate: latest});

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
    yield* delay(PATIENCE);
    yield* loadDataOfLatestDay();
  });
  yield* readPlantValues(payload, loadDataOfLatestDay);
  yield* cancel(timeoutTask);
}

/** Reloads the chart, unless the one for the current selection is complete or still loading. */
function* reloadChartIfNeeded(plantId: PlantId) {
  const plant = yield* select(state => state.plantDetail);
  const {question, state} = plant.chartSource ?? {};
  const isLoadedOrLoading = state === 'whole' || state === 'awaited';
  if (question === chartQuestionOf(plant) && isLoadedOrLoading) return;
  yield* put({type: REQUEST_PLANT_CHART_DATA, payload: {plantId}});
}

/** Loads the power of the micro-inverters, generators and smart loads of a plant with a battery. */
export function* requestStoragePlantFlowInfo({
  payload: {plantId, refreshStatusReducerPath},
}: Action<ForPage & {plantId: PlantId}>) {
  yield* withPageStatus(
    {event: REQUEST_PLANT_STORAGE_PLANT_FLOW_INFO, page: refreshStatusReducerPath},
    function* () {
      yield* updatePlant(plantId, {storagePlantFlowInfo: {}});
      const storagePlantFlowInfo = yield* askForPlant(() => getStoragePlantFlowInfo({plantId}));
      if (storagePlantFlowInfo) yield* updatePlant(plantId, {storagePlantFlowInfo});
      return storagePlantFlowInfo;
    },
  );
}

export const plantBoardEffects = {
  [REQUEST_PLANT_REAL_TIME_DATA]: until('resetPlantDetail', getPlantDataBoardData),
  [REQUEST_PLANT_STORAGE_PLANT_FLOW_INFO]: requestStoragePlantFlowInfo,
};
