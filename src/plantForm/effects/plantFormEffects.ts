/**
 * Saves the plant form. The handlers continue if the user leaves the form in the meantime, and notify the other screens
 * by events.
 */
import {OPTIONAL_DATA_TIMEOUT, withTimeout} from '@/common/effects/optionalData';
import {getData, type WithCallback} from '@/common/effects/results';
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
import {oneAtATime} from '@/store/effects/bindings';
import {call} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';
import {
  type CreatedPlant,
  createPlantOnce,
  editPlantOnce,
  findPlantsByName,
  type PlantCreation,
} from './plantRequests';

type RegionCheck = {
  location: PlantFormValues['location'];
  /** Receives the areas around the location, or undefined if they are unknown. Returns false to cancel the save. */
  shouldSave: (areas?: readonly AreaInfo[]) => boolean;
};

/** Returns the areas around a location. If they cannot be loaded, the plant is saved without checking its region. */
async function findAreas(location: RegionCheck['location']) {
  if (!location || !hasPosition(location)) return undefined;
  const {latitude, longitude} = location;
  return getData(await getAreaInfoByLatLon({latitude, longitude, timeout: OPTIONAL_DATA_TIMEOUT}));
}

type CreatePayload = RegionCheck & Pick<PlantCreation, 'body' | 'formKey'>;

export function* requestPlantAdd({payload}: Action<CreatePayload & WithCallback<CreatedPlant>>) {
  const {location, shouldSave, body, formKey, goNextCallback} = payload;
  const [areas, earlierIds] = yield* call(() =>
    Promise.all([findAreas(location), withTimeout(findPlantsByName(body.station.name))]),
  );
  if (!shouldSave(areas)) return goNextCallback?.(false);

  const outcome = yield* createPlantOnce({body, formKey, earlierIds});
  if (outcome.status || outcome.mayHaveSucceeded) appEventEmitter.emit(EVENT_UPDATE_PLANT_LIST);
  goNextCallback?.(outcome.status, outcome.status ? outcome.data : undefined);
}

type EditPayload = RegionCheck & {plantId: PlantId; body: PlantBody};

export function* requestPlantEdit({payload}: Action<EditPayload & WithCallback>) {
  const {location, shouldSave, plantId, body, goNextCallback} = payload;
  const areas = yield* call(findAreas, location);
  if (!shouldSave(areas)) return goNextCallback?.(false);

  const outcome = yield* editPlantOnce({plantId, body});
  if (outcome.status || outcome.mayHaveSucceeded) {
    appEventEmitter.emit(EVENT_UPDATE_PLANT_INFO);
    appEventEmitter.emit(EVENT_UPDATE_PLANT_DETAIL);
    appEventEmitter.emit(EVENT_UPDATE_PLANT_LIST);
  }
  goNextCallback?.(outcome.status, outcome.data);
}

export const plantFormEffects = {
  // Two requests in parallel could create the same plant twice.
  [REQUEST_PLANT_ADD]: oneAtATime(requestPlantAdd, ({body}) => body.station.name),
  // The service replaces the whole record, so two parallel edits could overwrite each other's changes.
  [REQUEST_PLANT_EDIT]: oneAtATime(requestPlantEdit, ({plantId}) => plantId),
};
