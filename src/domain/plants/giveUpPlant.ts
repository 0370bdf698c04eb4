/** Gives up a plant, whether it is deleted, handed back or taken from oneself: its page closes, and the lists lack it. */
import {StackActions} from '@react-navigation/native';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {navigationRef} from '@/foundation/holders/navigation';
import type {RequestResult} from '@/foundation/http/client';
import {givingUp} from '@/foundation/http/givenUp';
import {getRootStateByRoot, navigateByRoot} from '@/foundation/platform/navigation';
import {EVENT_UPDATE_PLANT_LIST} from '@/store/actionTypes';
import {call, type SagaGenerator} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';

export function* giveUpPlant<Data>(
  plantId: PlantId,
  ask: () => Promise<RequestResult<Data>>,
): SagaGenerator<RequestResult<Data>> {
  const answer = yield* call(() => givingUp(plantId, ask));
  if (answer.status) {
    appEventEmitter.emit(EVENT_UPDATE_PLANT_LIST);
    leave(plantId);
  }
  return answer;
}

/** Whoever still looks at the plant sees the list again. Whoever has opened something else keeps that. */
function leave(plantId: PlantId) {
  const {routes, key: target} = getRootStateByRoot() ?? {routes: []};
  const pages = routes.filter(
    ({name, params}) =>
      name === 'PlantDetailPage' && String((params as {plantId?: PlantId})?.plantId) === String(plantId),
  );
  if (pages.length > 0 && pages.at(-1) === routes.at(-1)) return navigateByRoot('Monitor');
  for (const {key: source} of pages) navigationRef.current?.dispatch({...StackActions.pop(), source, target});
}
