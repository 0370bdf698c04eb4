/** What the handlers of a plant's page share: they fill the record of the plant that is open. */
import {dataOf} from '@/common/effects/answer';
import type {RequestResult} from '@/foundation/http/client';
import {UPDATE_PLANT_DETAIL_DATA} from '@/store/actionTypes';
import {call, put, type SagaGenerator} from '@/store/effects/saga';
import type {PlantValues} from '@/store/records/plantDetailRecord';
import type {PlantId} from '@/store/records/plantListRecord';

/** The answer, unless the request failed. */
export function* askForPlant<Data>(ask: () => Promise<RequestResult<Data>>): SagaGenerator<Data | undefined> {
  return dataOf(yield* call(ask));
}

/** Leaves the record as it is when another plant is open by now. */
export function* updatePlant(plantId: PlantId, payload: PlantValues): SagaGenerator<void> {
  yield* put({type: UPDATE_PLANT_DETAIL_DATA, plantId, payload});
}
