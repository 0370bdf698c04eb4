/** Puts plants on record and corrects them. */
import {operation} from '@/common/effects/operation';
import {addPlant, editPlant} from '@/domain/plants/plantService';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import type {RequestResult} from '@/foundation/http/client';
import {
  EVENT_UPDATE_PLANT_DETAIL,
  EVENT_UPDATE_PLANT_INFO,
  EVENT_UPDATE_PLANT_LIST,
  REQUEST_PLANT_ADD,
  REQUEST_PLANT_EDIT,
} from '@/store/actionTypes';
import {every} from '@/store/effects/bindings';

/** The pages that show the plant hear of it also when the form has been left meanwhile. */
const telling = <Request extends object, Data>(
  save: (request: Request) => Promise<RequestResult<Data>>,
  ...events: string[]
) =>
  operation(async (request: Request) => {
    const result = await save(request);
    if (result.status) events.forEach(event => appEventEmitter.emit(event));
    return result;
  });

type Added = Pick<Parameters<typeof addPlant>[0], 'body'>;
type Edited = Pick<Parameters<typeof editPlant>[0], 'plantId' | 'body'>;

export const plantFormEffects = {
  [REQUEST_PLANT_ADD]: every(
    telling(({body}: Added) => addPlant({body, isAwaited: true}), EVENT_UPDATE_PLANT_LIST),
  ),
  [REQUEST_PLANT_EDIT]: every(
    telling(
      ({plantId, body}: Edited) => editPlant({plantId, body, isAwaited: true}),
      EVENT_UPDATE_PLANT_INFO,
      EVENT_UPDATE_PLANT_DETAIL,
      EVENT_UPDATE_PLANT_LIST,
    ),
  ),
};
