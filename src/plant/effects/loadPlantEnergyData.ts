import {getPlantEnergySaving} from '@/domain/plants/plantService';
import {
  REQUEST_PLANT_METERING_INFO,
  REQUEST_PLANT_REAL_TIME_DATA,
  UPDATE_PLANT_ENERGY_SAVED,
} from '@/store/actionTypes';
import {put, spawn} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';
import type {PlantBasicInfo} from '@/store/records/plantRecord';
import {requestData} from './openPlantHelpers';
import {getPlantMeteringInfo} from './plantMeteringEffects';

/** Loads the current power, the totals and the energy savings of a plant whose record is already loaded. */
export function* loadPlantEnergyData(plantId: PlantId, record: PlantBasicInfo, isNeedShare?: boolean) {
  const {gridInterconnectionType, type, region} = record;
  yield* spawn(loadEnergySaved, plantId);
  const meteringPayload = {plantId, gridInterconnectionType, type};
  const dataSource = yield* getPlantMeteringInfo({
    type: REQUEST_PLANT_METERING_INFO,
    payload: meteringPayload,
  });
  yield* put({
    type: REQUEST_PLANT_REAL_TIME_DATA,
    payload: {
      plantId,
      dataSource,
      timezone: region?.timezone,
      powerSystemType: gridInterconnectionType,
      isNeedShare,
    },
  });
}

/** Loads the energy savings. Runs in the background, because no other request depends on them. */
function* loadEnergySaved(plantId: PlantId) {
  const saved = yield* requestData(() => getPlantEnergySaving({systemId: plantId}));
  if (saved) yield* put({type: UPDATE_PLANT_ENERGY_SAVED, plantId, payload: saved});
}
