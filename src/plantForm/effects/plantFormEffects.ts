/**
 * Saves the plant form. The handlers continue if the user leaves the form in the meantime, and notify the other screens
 * by events.
 */
import {dataOf, type FromScreen} from '@/common/effects/answer';
import {inGoodTime, PATIENCE} from '@/common/effects/patience';
import {getAreaInfoByLatLon} from '@/common/services/regionService';
import type {PlantBody} from '@/domain/plants/plantService';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import type {AreaInfo} from '@/foundation/location/areaInfo';
import {hasPosition} from '@/foundation/location/position';
import type {PlantFormValues} from '@/plantForm/model/plantFormValues';
import type {Action} from '@/store/action';
import {
  EVENT_UPDATE_PLANT_DETAIL,
  EVENT_UPDATE_PLANT_INFO,
  EVENT_UPDATE_PLANT_LIST,
  REQUEST_PLANT_ADD,
  REQUEST_PLANT_EDIT,
} from '@/store/actionTypes';
import {saving} from '@/store/effects/bindings';
import {call} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';
import {correct, findNamesakes, putOnRecord, type AddedPlant, type NewPlant} from './plantOrders';

type RegionCheck = {
  location: PlantFormValues['location'];
  /** Receives the areas around the location, or undefined if they are unknown. Returns false to cancel the save. */
  shouldSave: (areas?: readonly AreaInfo[]) => boolean;
};

/** Returns the areas around a location. If they cannot be loaded, the plant is saved without checking its region. */
async function findAreas(location: RegionCheck['location']) {
  if (!location || !hasPosition(location)) return undefined;
  const {latitude, longitude} = location;
  return dataOf(await getAreaInfoByLatLon({latitude, longitude, timeout: PATIENCE}));
}

type CreatePayload = RegionCheck & Pick<NewPlant, 'body' | 'formKey'>;

export function* requestPlantAdd({payload}: Action<CreatePayload & FromScreen<AddedPlant>>) {
  const {location, shouldSave, body, formKey, goNextCallback} = payload;
  const [areas, earlierIds] = yield* call(() =>
    Promise.all([findAreas(location), inGoodTime(findNamesakes(body.station.name))]),
  );
  if (!shouldSave(areas)) return goNextCallback?.(false);

  const outcome = yield* putOnRecord({body, formKey, earlierIds});
  if (outcome.status || outcome.mayBeDone) appEventEmitter.emit(EVENT_UPDATE_PLANT_LIST);
  goNextCallback?.(outcome.status, outcome.status ? outcome.data : undefined);
}

type EditPayload = RegionCheck & {plantId: PlantId; body: PlantBody};

export function* requestPlantEdit({payload}: Action<EditPayload & FromScreen>) {
  const {location, shouldSave, plantId, body, goNextCallback} = payload;
  const areas = yield* call(findAreas, location);
  if (!shouldSave(areas)) return goNextCallback?.(false);

  const outcome = yield* correct({plantId, body});
  if (outcome.status || outcome.mayBeDone) {
    appEventEmitter.emit(EVENT_UPDATE_PLANT_INFO);
    appEventEmitter.emit(EVENT_UPDATE_PLANT_DETAIL);
    appEventEmitter.emit(EVENT_UPDATE_PLANT_LIST);
  }
  goNextCallback?.(outcome.status, outcome.data);
}

export const plantFormEffects = {
  // Two requests in parallel could create the same plant twice.
  [REQUEST_PLANT_ADD]: saving(requestPlantAdd, ({body}) => body.station.name),
  // The service replaces the whole record, so two parallel edits could overwrite each other's changes.
  [REQUEST_PLANT_EDIT]: saving(requestPlantEdit, ({plantId}) => plantId),
};
