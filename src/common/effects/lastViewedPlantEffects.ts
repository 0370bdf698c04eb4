import {saveLastViewPlantId} from '@/foundation/storage/signedInUser';
import type {Action} from '@/store/action';
import {EFFECT_UPDATE_LAST_VIEW_PLANT_ID, UPDATE_LAST_VIEW_PLANT_ID} from '@/store/actionTypes';
import {call, put} from '@/store/effects/saga';
import type {ResultCallback} from './results';

/** Saves the ID of the plant that the user opened last. The plant list highlights this plant, even after a restart. */
export function* updateLastViewPlantId({
  payload,
}: Action<{plantId: number | string; goNextCallback?: ResultCallback}>) {
  yield* call(saveLastViewPlantId, payload.plantId);
  yield* put({type: UPDATE_LAST_VIEW_PLANT_ID, payload: payload.plantId});
  payload.goNextCallback?.(true);
}

export const lastViewedPlantEffects = {
  [EFFECT_UPDATE_LAST_VIEW_PLANT_ID]: updateLastViewPlantId,
};
