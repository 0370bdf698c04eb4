/** Puts plants on record and corrects them. */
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

type Checked = {
  location: PlantFormValues['location'];
  /** Hears which areas lie around the place, and says whether the plant may stand there. */
  isFine: (areas?: readonly AreaInfo[]) => boolean;
};

/** Without an answer the place cannot be checked, which keeps no plant from being saved. */
async function findAreas(location: Checked['location']) {
  if (!location || !hasPosition(location)) return undefined;
  const {latitude, longitude} = location;
  return dataOf(await getAreaInfoByLatLon({latitude, longitude, timeout: PATIENCE}));
}

type Creation = Checked & Pick<NewPlant, 'body' | 'form'>;

/** Both go on when the form has been left, and the pages that show the plant hear of what may have changed. */
export function* requestPlantAdd({payload}: Action<Creation & FromScreen<AddedPlant>>) {
  const {location, isFine, body, form, goNextCallback} = payload;
  const [areas, before] = yield* call(() =>
    Promise.all([findAreas(location), inGoodTime(findNamesakes(body.station.name))]),
  );
  if (!isFine(areas)) return goNextCallback?.(false);

  const outcome = yield* putOnRecord({body, form, before});
  if (outcome.status || outcome.mayBeDone) appEventEmitter.emit(EVENT_UPDATE_PLANT_LIST);
  goNextCallback?.(outcome.status, outcome.status ? outcome.data : undefined);
}

type Correction = Checked & {plantId: PlantId; body: PlantBody};

export function* requestPlantEdit({payload}: Action<Correction & FromScreen>) {
  const {location, isFine, plantId, body, goNextCallback} = payload;
  const areas = yield* call(findAreas, location);
  if (!isFine(areas)) return goNextCallback?.(false);

  const outcome = yield* correct({plantId, body});
  if (outcome.status || outcome.mayBeDone) {
    appEventEmitter.emit(EVENT_UPDATE_PLANT_INFO);
    appEventEmitter.emit(EVENT_UPDATE_PLANT_DETAIL);
    appEventEmitter.emit(EVENT_UPDATE_PLANT_LIST);
  }
  goNextCallback?.(outcome.status, outcome.data);
}

export const plantFormEffects = {
  // Made twice, it would stand on record twice.
  [REQUEST_PLANT_ADD]: saving(requestPlantAdd, ({body}) => body.station.name),
  // Each correction replaces the whole record.
  [REQUEST_PLANT_EDIT]: saving(requestPlantEdit, ({plantId}) => plantId),
};
