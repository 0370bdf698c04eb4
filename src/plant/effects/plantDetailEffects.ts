/**
 * Opens a plant and refreshes its page. The record of the plant comes first; what depends on it follows step by
 * step, and everything else runs beside it.
 */
import {getPlantBasicInfo} from '@/domain/plants/plantService';
import {Constant} from '@/foundation/config/constant';
import {lastUpdateInZone, timeInZone} from '@/foundation/units/dateTime';
import {
  batterySeries,
  drawChart,
  drawnPeriodOf,
  hasCharts,
  plantSeries,
  seriesField,
} from '@/plant/plantCharts';
import type {Action} from '@/store/action';
import {
  REQUEST_PLANT_DETAIL_DATA,
  REQUEST_PLANT_ENERGY_SAVING,
  REQUEST_PLANT_INFO,
  REQUEST_PLANT_REGION_INFO,
  REQUEST_PLANT_WEATHER,
  REQUEST_USER_PREFERENCES_INFO,
} from '@/store/actionTypes';
import {put, select, type SagaGenerator} from '@/store/effects/saga';
import {until} from '@/store/effects/until';
import type {PlantInfo, PlantValues} from '@/store/records/plantDetailRecord';
import type {PlantId, PlantListRow} from '@/store/records/plantListRecord';
import type {PlantBasicInfo} from '@/store/records/plantRecord';
import type {RootState} from '@/store/rootReducer';
import {askForPlant, updatePlant} from './openPlant';
import {valuesOf} from './plantRealTime';
import {requestTags} from './plantSideEffects';
import {loadPlantValues} from './plantValues';

type Refresh = {plantId: PlantId; isNeedShare?: boolean};

type Opened = {plantId: PlantId; plantName?: string; callBack?: () => void};

/** Clears away the plant before. The page starts with what the lists know already. */
export function* getPlantId({payload: {plantId, plantName, callBack}}: Action<Opened>) {
  const rows = yield* select(state => state.monitorList.plantList);
  const row = rows.find(({id}) => String(id) === String(plantId));
  yield* put({type: 'resetPlantDetail', payload: row ? knownFrom(row) : {name: plantName ?? null}});
  callBack?.();
}

const knownFrom = (row: PlantListRow): PlantValues => ({
  name: row.name,
  timezone: row.regionTimezone,
  powerSystemType: row.gridInterconnectionType,
  geographyType: row.type,
  stationImage: row.stationImage,
  networkStatus: row.networkStatus,
  warningStatus: row.warningStatus,
  // Without a zone the page shows no time either.
  lastUpdateTime: row.regionTimezone ? lastUpdateInZone(row.lastUpdateTime, row.regionTimezone) : null,
  installedCapacity: row.installedCapacity,
  ...valuesOf({
    generationPower: row.generationPower,
    generationValue: row.generationValue,
    generationMonth: row.generationValueMonth,
    generationYear: row.generationValueYear,
    generationTotal: row.generationTotal,
  }),
});

export function* getPlantDetailData({payload}: Action<Refresh>) {
  const {plantId} = payload;
  yield* put({type: 'openPlantDetail', payload: plantId});
  yield* put({type: REQUEST_PLANT_INFO, payload});
  yield* put({type: 'EFFECT/PLANT_DETAIL_FOLLOW', payload: {plantId}});
  yield* requestTags(plantId);
  yield* put({type: REQUEST_USER_PREFERENCES_INFO});
  yield* put({type: REQUEST_PLANT_ENERGY_SAVING, payload: {plantId}});
}

export function* getPlantInfo({payload: {plantId, isNeedShare}}: Action<Refresh>): SagaGenerator<void> {
  const record = yield* askForPlant(() => getPlantBasicInfo({plantId}));
  yield* updatePlant(plantId, {hasRecordFailed: !record});
  if (!record) return;
  const areas = {plantId, ...areasOf(record)};

  yield* updatePlant(plantId, fieldsOf(record));
  yield* updatePlant(plantId, freshSeries(yield* select(state => state)));
  yield* put({type: REQUEST_PLANT_WEATHER, payload: {...areas, timezone: record.region?.timezone}});
  yield* loadPlantValues(plantId, record, isNeedShare);
  yield* put({type: REQUEST_PLANT_REGION_INFO, payload: areas});
}

const areasOf = ({region}: PlantBasicInfo) => ({
  regionNationId: region?.nationId,
  regionLevel1: region?.level1,
  regionLevel2: region?.level2,
  regionLevel3: region?.level3,
  regionLevel4: region?.level4,
  regionLevel5: region?.level5,
});

/** The record of the service, and its fields by the names that the screens use. */
function fieldsOf(record: PlantBasicInfo): PlantValues & {plantInfo: PlantInfo} {
  const {type, gridInterconnectionType, region, location, createdDate, createdBy} = record;
  const timezone = region?.timezone;
  const shared = {
    ...areasOf(record),
    geographyType: type,
    powerSystemType: gridInterconnectionType,
    latitude: location?.lat,
    longitude: location?.lng,
    locationAddress: location?.address,
    creatorUserId: createdBy,
  };
  return {
    ...shared,
    plantInfo: {...record, ...shared, regionTimezone: timezone},
    name: record.name,
    timezone,
    powerType: record.powerType,
    createDate:
      createdDate && timezone ? timeInZone(createdDate, timezone, Constant.DATE_FOMRATER.DATE_DEFAULT) : null,
    installedCapacity: record.installedCapacity,
    contactPhone: record.contactPhone,
    ownerName: record.ownerName,
    ownerCompany: record.ownerCompany,
    creatorOrganizationId: record.creatorOrganizationId,
    stationImage: record.stationImage,
    networkStatus: record.networkStatus,
    warningStatus: record.warningStatus,
  };
}

/** Every refresh offers the usual series again. The chart that is shown follows, so that the legend fits it. */
function freshSeries({plantDetail: plant, mine}: RootState): PlantValues {
  const {powerSystemType, originChartData} = plant;
  const period = drawnPeriodOf(plant);
  const series = plantSeries(powerSystemType);
  return {
    ...series,
    ...(plant.batteryChartDayParameterList.length === 0 && batterySeries(powerSystemType)),
    ...(originChartData &&
      hasCharts(period) && {
        chartData: drawChart(originChartData, series[seriesField('chart', period)], period, mine.tempUnit),
      }),
  };
}

export const plantDetailEffects = {
  'EFFECT/PLANT_ID': getPlantId,
  [REQUEST_PLANT_DETAIL_DATA]: getPlantDetailData,
  [REQUEST_PLANT_INFO]: until('resetPlantDetail', getPlantInfo),
};
