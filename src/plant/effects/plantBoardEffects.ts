/** The second half of a refresh: the values of the moment, then the charts that end where these do. */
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

type Board = {
  plantId: PlantId;
  dataSource?: DataSource;
  timezone?: string;
  powerSystemType?: string;
  isNeedShare?: boolean;
};

export function* getPlantDataBoardData({payload}: Action<Board>): SagaGenerator<void> {
  const {plantId, powerSystemType, isNeedShare} = payload;
  let followedDay: string | undefined;

  /** Asks for what ends with the latest data, once for each day that these turn out to be of. */
  function* followLatestDay(): SagaGenerator<void> {
    const {plantId: open, timezone, maxDate} = yield* select(state => state.plantDetail);
    // Late values of a plant that has been left would load its chart in place of the next one's.
    if (String(open) !== String(plantId)) return;
    const latest = maxDate ?? new Date();
    const date = dateInZone(latest, zoneOfCharts(timezone));
    if (date.toDateString() === followedDay) return;
    followedDay = date.toDateString();
    if (!maxDate) yield* updatePlant(plantId, {maxDate: latest});

    yield* refreshChart(plantId);
    if (isNeedShare) yield* put({type: REQUEST_PLANT_SHARE_CHART_DATA, payload: {plantId, date}});
    if (checkShouldShowPowerAnalysis(powerSystemType)) {
      yield* put(getPlantPowerAnalysisDate({plantId, periodType: PeriodType.Day, date: latest, timezone}));
    }
  }

  if (hasBattery(powerSystemType)) {
    yield* put({type: REQUEST_PLANT_STORAGE_PLANT_FLOW_INFO, payload: {plantId}});
  }
  const impatience = yield* fork(function* () {
    yield* delay(PATIENCE);
    yield* followLatestDay();
  });
  yield* readPlantValues(payload, followLatestDay);
  yield* cancel(impatience);
}

/** Leaves the chart alone that the user looks at, or has just asked for, as long as it is whole and fits. */
function* refreshChart(plantId: PlantId) {
  const plant = yield* select(state => state.plantDetail);
  const {question, state} = plant.chartSource ?? {};
  const isWholeOrComing = state === 'whole' || state === 'awaited';
  if (question === chartQuestionOf(plant) && isWholeOrComing) return;
  yield* put({type: REQUEST_PLANT_CHART_DATA, payload: {plantId}});
}

/** What flows through the micro inverters, generators and switched loads of a plant with a battery. */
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
