import {saveLastViewPlantId} from '@/foundation/storage/signedInUser';
import type {Action} from '@/store/action';
import {EFFECT_UPDATE_LAST_VIEW_PLANT_ID, UPDATE_LAST_VIEW_PLANT_ID} from '@/store/actionTypes';
import {call, put} from '@/store/effects/saga';
import type {ResultCallback} from './results';

/** Saves which plant the user opened last, because the plant list highlights it, also after a restart. */
export function* updateLastViewPlantId({
  payload,
}: Action<{plantId: number | string; goNextCallback?: ResultCallback}>) {
  yield* call(saveLastViewPlantId, payload.plantId);
  yield* put({type: UPDATE_LAST_VIEW_PLANT_ID, payload: payload.plantId});
  payload.goNextCallback?.(true);
}

export const lastPlantEffects = {
  [EFFECT_UPDATE_LAST_VIEW_PLANT_ID]: updateLastViewPlantId,
};
