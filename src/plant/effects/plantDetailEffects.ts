/**
 * Effect handlers that open a plant and load its data. Some requests need the record of the plant, so they wait for it.
 */
import {getPlantBasicInfo} from '@/domain/plants/plantService';
import {Constant} from '@/foundation/config/constant';
import {formatInZone, formatLastUpdate} from '@/foundation/units/dateTime';
import {
  buildPlantChart,
  createDefaultBatterySeries,
  createDefaultSeries,
  getSeriesFieldName,
  getVisibleChartPeriod,
  isChartPeriod,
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
import {cancelOn} from '@/store/effects/cancelOn';
import {put, type SagaGenerator, select} from '@/store/effects/saga';
import type {FlatPlantInfo, PlantDetailUpdate} from '@/store/records/plantDetailRecord';
import type {PlantId, PlantListRow} from '@/store/records/plantListRecord';
import type {PlantBasicInfo} from '@/store/records/plantRecord';
import type {RootState} from '@/store/rootReducer';
import {loadPlantEnergyData} from './loadPlantEnergyData';
import {createRealTimeFields} from './loadRealTimeData';
import {requestData, updateOpenPlant} from './openPlantHelpers';
import {requestTagsIfPermitted} from './plantWeatherAndTagEffects';

type ReloadRequest = {plantId: PlantId; isNeedShare?: boolean};

type OpenRequest = {plantId: PlantId; plantName?: string; callBack?: () => void};

/**
 * Removes the data of the previous plant. Until the new one is loaded, its page shows the values from the plant list.
 */
export function* getPlantId({payload: {plantId, plantName, callBack}}: Action<OpenRequest>) {
  const rows = yield* select(state => state.monitorList.plantList);
  const row = rows.find(({id}) => String(id) === String(plantId));
  yield* put({
    type: 'resetPlantDetail',
    payload: row ? getValuesFromListRow(row) : {name: plantName ?? null},
  });
  callBack?.();
}

const getValuesFromListRow = (row: PlantListRow): PlantDetailUpdate => ({
  name: row.name,
  timezone: row.regionTimezone,
  powerSystemType: row.gridInterconnectionType,
  geographyType: row.type,
  stationImage: row.stationImage,
  networkStatus: row.networkStatus,
  warningStatus: row.warningStatus,
  // Without the time zone of the plant, the time cannot be formatted.
  lastUpdateTime: row.regionTimezone ? formatLastUpdate(row.lastUpdateTime, row.regionTimezone) : null,
  installedCapacity: row.installedCapacity,
  ...createRealTimeFields({
    generationPower: row.generationPower,
    generationValue: row.generationValue,
    generationMonth: row.generationValueMonth,
    generationYear: row.generationValueYear,
    generationTotal: row.generationTotal,
  }),
});

/**
 * Loads all data of a plant. If the plant is already open, its previous values stay visible until then. Values of
 * another plant are removed.
 */
export function* getPlantDetailData({payload}: Action<ReloadRequest>) {
  const {plantId} = payload;
  yield* put({type: 'openPlantDetail', payload: plantId});
  yield* put({type: REQUEST_PLANT_INFO, payload});
  yield* put({type: 'EFFECT/PLANT_DETAIL_FOLLOW', payload: {plantId}});
  yield* requestTagsIfPermitted(plantId);
  yield* put({type: REQUEST_USER_PREFERENCES_INFO});
  yield* put({type: REQUEST_PLANT_ENERGY_SAVING, payload: {plantId}});
}

/** Loads the record of a plant, and then the data whose requests depend on it. */
export function* getPlantInfo({payload: {plantId, isNeedShare}}: Action<ReloadRequest>): SagaGenerator<void> {
  const record = yield* requestData(() => getPlantBasicInfo({plantId}));
  yield* updateOpenPlant(plantId, {hasRecordFailed: !record});
  if (!record) return;
  const regionPayload = {plantId, ...getRegionIds(record)};

  yield* updateOpenPlant(plantId, createPlantFields(record));
  yield* updateOpenPlant(plantId, resetSeries(yield* select(state => state)));
  yield* put({type: REQUEST_PLANT_WEATHER, payload: {...regionPayload, timezone: record.region?.timezone}});
  yield* loadPlantEnergyData(plantId, record, isNeedShare);
  yield* put({type: REQUEST_PLANT_REGION_INFO, payload: regionPayload});
}

const getRegionIds = ({region}: PlantBasicInfo) => ({
  regionNationId: region?.nationId,
  regionLevel1: region?.level1,
  regionLevel2: region?.level2,
  regionLevel3: region?.level3,
  regionLevel4: region?.level4,
  regionLevel5: region?.level5,
});

/** Returns the record of a plant, and its fields under the names that the screens use. */
function createPlantFields(record: PlantBasicInfo): PlantDetailUpdate & {plantInfo: FlatPlantInfo} {
  const {type, gridInterconnectionType, region, location, createdDate, createdBy} = record;
  const timezone = region?.timezone;
  const commonFields = {
    ...getRegionIds(record),
    geographyType: type,
    powerSystemType: gridInterconnectionType,
    latitude: location?.lat,
    longitude: location?.lng,
    locationAddress: location?.address,
    creatorUserId: createdBy,
  };
  return {
    ...commonFields,
    plantInfo: {...record, ...commonFields, regionTimezone: timezone},
    name: record.name,
    timezone,
    powerType: record.powerType,
    createDate:
      createdDate && timezone
        ? formatInZone(createdDate, timezone, Constant.DATE_FOMRATER.DATE_DEFAULT)
        : null,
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

/**
 * Restores the default series at each reload. The visible chart is rebuilt with them, so that it matches its legend.
 */
function resetSeries({plantDetail: plant, mine}: RootState): PlantDetailUpdate {
  const {powerSystemType, originChartData} = plant;
  const period = getVisibleChartPeriod(plant);
  const series = createDefaultSeries(powerSystemType);
  return {
    ...series,
    ...(plant.batteryChartDayParameterList.length === 0 && createDefaultBatterySeries(powerSystemType)),
    ...(originChartData &&
      isChartPeriod(period) && {
        chartData: buildPlantChart(
          originChartData,
          series[getSeriesFieldName('chart', period)],
          period,
          mine.tempUnit,
        ),
      }),
  };
}

export const plantDetailEffects = {
  'EFFECT/PLANT_ID': getPlantId,
  [REQUEST_PLANT_DETAIL_DATA]: getPlantDetailData,
  [REQUEST_PLANT_INFO]: cancelOn('resetPlantDetail', getPlantInfo),
};
