/** The second half of a refresh: the values of the moment, then the charts that end where these do. */
import {dateInZone} from '@/charts/period/dateInZone';
import {baseDate} from '@/charts/period/periodDates';
import {checkShouldShowPowerAnalysis} from '@/domain/plants/meteredUse';
import {getStoragePlantFlowInfo} from '@/domain/plants/plantService';
import {PeriodType} from '@/foundation/enums/periodType';
import {lastUpdateInZone} from '@/foundation/units/dateTime';
import {getPlantPowerAnalysisDate} from '@/plant/plantActions';
import {zoneOfCharts} from '@/plant/plantCharts';
import type {Action} from '@/store/action';
import {
  REQUEST_PLANT_CHART_DATA,
  REQUEST_PLANT_REAL_TIME_DATA,
  REQUEST_PLANT_SHARE_CHART_DATA,
  REQUEST_PLANT_STORAGE_PLANT_FLOW_INFO,
} from '@/store/actionTypes';
import {withPageStatus, type ForPage} from '@/store/effects/pageStatus';
import {put, select} from '@/store/effects/saga';
import type {DataSource} from '@/store/plantEnergy';
import type {PlantId} from '@/store/plantListRecord';
import {askForPlant, updatePlant} from './openPlant';
import {hasBattery} from './plantHistory';
import {getPlantRealTimeData} from './plantRealTime';

type Board = {
  plantId: PlantId;
  dataSource?: DataSource;
  timezone?: string;
  powerSystemType?: string;
  isNeedShare?: boolean;
};

export function* getPlantDataBoardData({payload}: Action<Board>) {
  const {plantId, dataSource, timezone, powerSystemType, isNeedShare = false} = payload;
  const latestBefore = yield* select(state => state.plantDetail.lastUpdateTimestamp);
  const {lastUpdateTime, maxDate} = yield* getPlantRealTimeData({plantId, dataSource});
  yield* updatePlant({
    lastUpdateTimestamp: lastUpdateTime ? maxDate : null,
    lastUpdateTime: lastUpdateTime && timezone ? lastUpdateInZone(lastUpdateTime, timezone) : null,
  });

  const latestDay = dateInZone(maxDate, zoneOfCharts(timezone));
  yield* loadMissingChart(plantId, latestDay);
  if (isNeedShare) {
    yield* put({type: REQUEST_PLANT_SHARE_CHART_DATA, payload: {plantId, date: latestDay}});
  }
  if (hasBattery(powerSystemType)) {
    yield* requestStoragePlantFlowInfo({type: REQUEST_PLANT_STORAGE_PLANT_FLOW_INFO, payload: {plantId}});
  }
  if (checkShouldShowPowerAnalysis(powerSystemType)) yield* refreshAnalysis(plantId, maxDate, latestBefore);
}

/** A refresh leaves the chart alone that the user looks at, or has just asked for. */
function* loadMissingChart(plantId: PlantId, maxDate: Date) {
  const {chartPeriodType, isChartMissing, ...plant} = yield* select(state => state.plantDetail);
  if (!isChartMissing) return;
  const chosen = {
    dayDate: plant.chartDayDate,
    monthDate: plant.chartMonthDate,
    yearDate: plant.chartYearDate,
    maxDate,
  };
  const date = baseDate(chartPeriodType, chosen) ?? maxDate;
  yield* put({type: REQUEST_PLANT_CHART_DATA, payload: {plantId, periodType: chartPeriodType, date}});
}

const analysisDates = {
  [PeriodType.Day]: 'analysisDayDate',
  [PeriodType.Month]: 'analysisMonthDate',
  [PeriodType.Year]: 'analysisYearDate',
} as const;

/** Goes on with the days, unless somebody has gone back to an earlier one. */
function* refreshAnalysis(plantId: PlantId, maxDate: Date, latestBefore: Date | null) {
  const plant = yield* select(state => state.plantDetail);
  const periodType = plant.analysisPeriodType;
  const chosen =
    periodType in analysisDates && plant[analysisDates[periodType as keyof typeof analysisDates]];
  const date = chosen && latestBefore && chosen < latestBefore ? chosen : maxDate;
  yield* put(getPlantPowerAnalysisDate({plantId, periodType, date, timezone: plant.timezone}));
}

/** What flows through the micro inverters, generators and switched loads of a plant with a battery. */
export function* requestStoragePlantFlowInfo({
  payload: {plantId, refreshStatusReducerPath},
}: Action<ForPage & {plantId: PlantId}>) {
  yield* withPageStatus(
    {event: REQUEST_PLANT_STORAGE_PLANT_FLOW_INFO, page: refreshStatusReducerPath},
    function* () {
      yield* updatePlant({storagePlantFlowInfo: {}});
      const storagePlantFlowInfo = yield* askForPlant(() => getStoragePlantFlowInfo({plantId}));
      if (storagePlantFlowInfo) yield* updatePlant({storagePlantFlowInfo});
      return storagePlantFlowInfo;
    },
  );
}

export const plantBoardEffects = {
  [REQUEST_PLANT_REAL_TIME_DATA]: getPlantDataBoardData,
  [REQUEST_PLANT_STORAGE_PLANT_FLOW_INFO]: requestStoragePlantFlowInfo,
};
