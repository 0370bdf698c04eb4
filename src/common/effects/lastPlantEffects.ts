/** Keeps the plant that the user has opened last, for this run and for the next. */
import {call, put} from 'typed-redux-saga';
import type {EffectBindings} from '@/store/effects/bindings';
import type {AppAction} from '@/store/action';
import {EFFECT_UPDATE_LAST_VIEW_PLANT_ID, UPDATE_LAST_VIEW_PLANT_ID} from '@/store/actionTypes';
import {saveLastViewPlantId} from '@/foundation/storage/signedInUser';
import type {GoNext} from './answer';

export function* updateLastViewPlantId({
  payload,
}: AppAction<{plantId: number | string; goNextCallback?: GoNext}>) {
  if (!payload) return;
  yield* call(saveLastViewPlantId, payload.plantId);
  yield* put({type: UPDATE_LAST_VIEW_PLANT_ID, payload: payload.plantId});
  payload.goNextCallback?.(true);
}

export const lastPlantEffects: EffectBindings = {
  [EFFECT_UPDATE_LAST_VIEW_PLANT_ID]: updateLastViewPlantId,
};
