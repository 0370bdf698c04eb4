/** Helpers for effect handlers that load data of the open plant. */
import {getData} from '@/common/effects/results';
import type {RequestResult} from '@/foundation/http/client';
import {UPDATE_PLANT_DETAIL_DATA} from '@/store/actionTypes';
import {call, put, type SagaGenerator} from '@/store/effects/saga';
import type {PlantDetailUpdate} from '@/store/records/plantDetailRecord';
import type {PlantId} from '@/store/records/plantListRecord';

/** Sends a request and returns its data, or undefined if it has failed. */
export function* requestData<Data>(
  sendRequest: () => Promise<RequestResult<Data>>,
): SagaGenerator<Data | undefined> {
  return getData(yield* call(sendRequest));
}

/** Updates the data of the open plant. Does nothing if the user has opened another plant in the meantime. */
export function* updateOpenPlant(plantId: PlantId, payload: PlantDetailUpdate): SagaGenerator<void> {
  yield* put({type: UPDATE_PLANT_DETAIL_DATA, plantId, payload});
}
