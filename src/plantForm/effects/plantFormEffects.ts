/** Puts plants on record and corrects them. */
import {dataOf, type FromScreen} from '@/common/effects/answer';
import {PATIENCE} from '@/common/effects/patience';
import {getAreaInfoByLatLon} from '@/common/services/regionService';
import {addPlant, editPlant} from '@/domain/plants/plantService';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import type {RequestResult} from '@/foundation/http/client';
import type {AreaInfo} from '@/foundation/location/areaInfo';
import {hasPosition} from '@/foundation/location/position';
import type {PlantFormValues} from '@/plantForm/model/plantFormValues';
import {
  EVENT_UPDATE_PLANT_DETAIL,
  EVENT_UPDATE_PLANT_INFO,
  EVENT_UPDATE_PLANT_LIST,
  REQUEST_PLANT_ADD,
  REQUEST_PLANT_EDIT,
} from '@/store/actionTypes';
import {every, saving} from '@/store/effects/bindings';
import {call} from '@/store/effects/saga';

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

/** Goes on when the form has been left, and the pages that show the plant hear of it. */
const checking = <Request extends Checked, Data>(
  save: (request: Request) => Promise<RequestResult<Data>>,
  ...events: string[]
) =>
  function* ({payload}: {type: string; payload: Request & FromScreen<Data>}) {
    const {location, isFine, goNextCallback} = payload;
    const areas = yield* call(findAreas, location);
    if (!isFine(areas)) return goNextCallback?.(false);

    const {status = false, data} = yield* call(save, payload);
    if (status) events.forEach(event => appEventEmitter.emit(event));
    goNextCallback?.(status, data);
  };

type Added = Checked & Pick<Parameters<typeof addPlant>[0], 'body'>;
type Edited = Checked & Pick<Parameters<typeof editPlant>[0], 'plantId' | 'body'>;

const saveCorrection = checking(
  ({plantId, body}: Edited) => editPlant({plantId, body, isAwaited: true}),
  EVENT_UPDATE_PLANT_INFO,
  EVENT_UPDATE_PLANT_DETAIL,
  EVENT_UPDATE_PLANT_LIST,
);

export const plantFormEffects = {
  [REQUEST_PLANT_ADD]: every(
    checking(({body}: Added) => addPlant({body, isAwaited: true}), EVENT_UPDATE_PLANT_LIST),
  ),
  // Each correction replaces the whole record.
  [REQUEST_PLANT_EDIT]: saving(saveCorrection, ({plantId}) => plantId),
};
