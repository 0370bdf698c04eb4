/** Loads the record, the current values and the weather of the open plant, without its charts. */
import {getWeatherForecastInfo} from '@/common/services/weatherService';
import {getPlantBasicInfo, getPlantRealTimeData} from '@/domain/plants/plantService';
import {convertTempByTempUnitWithUnit} from '@/foundation/units/temperature';
import {convert, VarType} from '@/foundation/units/units';
import {loadPlantEnergyData} from '@/plant/effects/loadPlantEnergyData';
import {createEnergyFields, createPowerFields} from '@/plant/effects/loadRealTimeData';
import {requestData, updateOpenPlant} from '@/plant/effects/openPlantHelpers';
import {requestTagsIfPermitted} from '@/plant/effects/plantWeatherAndTagEffects';
import type {Action} from '@/store/action';
import {REQUEST_BUSINESS_ROLES, REQUEST_PLANT_UNCONFIG_METER} from '@/store/actionTypes';
import {put, select} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';
import type {PlantRegion} from '@/store/records/plantRecord';

/** Loads the record of the open plant, and then its energy data. */
export function* getPlantInformation() {
  const plantId = yield* select(state => state.plantDetail.plantId);
  const record = plantId && (yield* requestData(() => getPlantBasicInfo({plantId})));
  if (!record) return;

  yield* put({type: REQUEST_BUSINESS_ROLES});
  yield* requestTagsIfPermitted(plantId);
  const {value, unit} = convert(record.installedCapacity, VarType.CAPACITY);
  yield* put({
    type: 'updatePlantDetailInfo',
    plantId,
    payload: {
      realTimePowerView: {capacity: value, capacityUnit: unit},
      gridInterconnectionType: record.gridInterconnectionType ?? '',
    },
  });
  yield* loadPlantEnergyData(plantId, record);
  yield* put({type: REQUEST_PLANT_UNCONFIG_METER, payload: {plantId}});
}

/** Loads the current power and all energy totals with one request. */
export function* getPlantRealtimeData({
  payload,
}: Action<{plantId: PlantId; year?: number; month?: number; day?: number}>) {
  const answer = yield* requestData(() => getPlantRealTimeData(payload));
  if (!answer) return;
  yield* updateOpenPlant(payload.plantId, {
    installedCapacity: answer.installedCapacity,
    ...createPowerFields(answer.stationCurrentDto ?? {}),
    ...createEnergyFields((flow, period) => answer.stationStatisticValueDto?.[`${flow}Value${period}`]),
  });
}

/** Returns the weather forecast, and the temperature of today in the unit of the user. */
export function* getWeatherInfo({payload: {nationId, level1, level2, timezone}}: Action<PlantRegion>) {
  const region = {regionNationId: nationId ?? '', regionLevel1: level1 ?? '', regionLevel2: level2 ?? ''};
  const weather = yield* requestData(() => getWeatherForecastInfo(region));
  const tempUnit = yield* select(state => state.mine.tempUnit);
  return (
    weather && {
      weather,
      timezone,
      temp: convertTempByTempUnitWithUnit(weather.weatherList[0]?.temp, tempUnit),
    }
  );
}
