/**
 * Effect handlers that load additional data of the open plant: whether the user follows it, and its tags, energy
 * savings, weather and region.
 */
import {getData} from '@/common/effects/results';
import {getAreaInfoByAreaId} from '@/common/services/regionService';
import {getWeatherForecastInfo} from '@/common/services/weatherService';
import {
  checkIsAttentionPlant as requestIsAttentionPlant,
  getPlantEnergySaving as requestPlantEnergySaving,
} from '@/domain/plants/plantService';
import {getPlantTagList as requestPlantTagList} from '@/domain/plants/tagService';
import {creatWeatherDetailInfo} from '@/plant/weather';
import {checkPlantIsCanManageTag} from '@/rights/plantRights';
import type {Action} from '@/store/action';
import {
  REQUEST_PLANT_ENERGY_SAVING,
  REQUEST_PLANT_REGION_INFO,
  REQUEST_PLANT_TAG_LIST,
  REQUEST_PLANT_WEATHER,
} from '@/store/actionTypes';
import {call, put, select} from '@/store/effects/saga';
import type {FlatPlantInfo} from '@/store/records/plantDetailRecord';
import type {PlantId} from '@/store/records/plantListRecord';
import {requestData, updateOpenPlant} from './openPlantHelpers';

type PlantAction = Action<{plantId: PlantId}>;

/** Loads whether the user follows the plant. */
export function* checkIsAttentionPlant({payload: {plantId}}: PlantAction) {
  const follow = yield* requestData(() => requestIsAttentionPlant({plantId}));
  if (follow !== undefined) yield* put({type: 'plantDetailInfoFollow', plantId, payload: {follow}});
}

/** Loads the tags if the account has the permission for them. */
export function* requestTagsIfPermitted(plantId: PlantId) {
  const {accountType, codeList} = yield* select(state => state.permissionInfo);
  if (checkPlantIsCanManageTag(accountType, codeList)) {
    yield* put({type: REQUEST_PLANT_TAG_LIST, payload: {plantId}});
  }
}

export function* getPlantTagList({payload: {plantId}}: PlantAction) {
  const tagList = yield* requestData(() => requestPlantTagList({plantId}));
  if (tagList) yield* updateOpenPlant(plantId, {tagList});
}

export function* getPlantEnergySaving({payload: {plantId}}: PlantAction) {
  const saved = yield* requestData(() => requestPlantEnergySaving({systemId: plantId}));
  if (!saved) return;
  const {emissionReductionCO2, standardCoalSaved, treesPlanted, incomeTotal} = saved;
  yield* updateOpenPlant(plantId, {
    co2: emissionReductionCO2,
    coal: standardCoalSaved,
    tree: treesPlanted,
    incomeing: incomeTotal,
  });
}

type RegionIds = Pick<
  FlatPlantInfo,
  'regionNationId' | 'regionLevel1' | 'regionLevel2' | 'regionLevel3' | 'regionLevel4' | 'regionLevel5'
>;

/** Loads the weather forecast. Does nothing if the country of the plant is unknown. */
export function* getPlantWeatherInfo({payload}: Action<RegionIds & {plantId: PlantId; timezone?: string}>) {
  const {plantId, regionNationId, regionLevel1, regionLevel2, timezone} = payload;
  if (!regionNationId) return;
  const forecast = yield* requestData(() =>
    getWeatherForecastInfo({
      regionNationId,
      regionLevel1: regionLevel1 ?? '',
      regionLevel2: regionLevel2 ?? '',
    }),
  );
  if (!forecast) return;
  const {weatherList, regionLevel2Name, regionLevel1Name, regionNationName, regionName} = forecast;
  yield* updateOpenPlant(plantId, {
    weatherList,
    weatherInfo: creatWeatherDetailInfo(weatherList, timezone),
    weatherRegionName: regionLevel2Name || regionLevel1Name || regionNationName || regionName,
  });
}

/**
 * Loads the areas in which the plant is located, from the country to the smallest one. If an area cannot be loaded, the
 * smaller ones are omitted as well, because their names are ambiguous without it.
 */
export function* getPlantRegionInfos({payload}: Action<RegionIds & {plantId: PlantId}>) {
  const {plantId, regionNationId, regionLevel1, regionLevel2, regionLevel3, regionLevel4, regionLevel5} =
    payload;
  const levels = [regionNationId, regionLevel1, regionLevel2, regionLevel3, regionLevel4, regionLevel5];
  const ids = levels.flatMap(id => id || []);
  const results = yield* call(() => Promise.all(ids.map(areaId => getAreaInfoByAreaId({areaId}))));
  const areas = results.map(getData);
  const unknownIndex = areas.indexOf(undefined);
  const knownAreas = unknownIndex < 0 ? areas : areas.slice(0, unknownIndex);
  yield* updateOpenPlant(plantId, {regionDetail: knownAreas.filter(area => area !== undefined)});
}

export const plantWeatherAndTagEffects = {
  'EFFECT/PLANT_DETAIL_FOLLOW': checkIsAttentionPlant,
  [REQUEST_PLANT_TAG_LIST]: getPlantTagList,
  [REQUEST_PLANT_ENERGY_SAVING]: getPlantEnergySaving,
  [REQUEST_PLANT_WEATHER]: getPlantWeatherInfo,
  [REQUEST_PLANT_REGION_INFO]: getPlantRegionInfos,
};
