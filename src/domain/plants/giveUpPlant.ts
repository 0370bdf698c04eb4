/** Gives up a plant, whether it is deleted, handed back or taken from oneself: its page closes, and the lists lack it. */
import {StackActions} from '@react-navigation/native';
import {sendingOnce, type Outcome} from '@/common/effects/sendingOnce';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {navigationRef} from '@/foundation/holders/navigation';
import type {ErrorHandlers, RequestResult} from '@/foundation/http/client';
import {giveUp} from '@/foundation/http/givenUp';
import {silently} from '@/foundation/http/silently';
import {getRootStateByRoot, navigateByRoot} from '@/foundation/platform/navigation';
import {EVENT_UPDATE_PLANT_LIST} from '@/store/actionTypes';
import {call, type SagaGenerator} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';
import {getPlantBasicInfo} from './plantRecords';

/** Undefined when that cannot be found out. */
export function* checkPlantIsSeen(plantId: PlantId): SagaGenerator<boolean | undefined> {
  const {status, data} = yield* call(getPlantBasicInfo, {plantId, ...silently});
  if (status) return true;
  return data?.code === 'NO_STATION_EXISTS' ? false : undefined;
}

/** Makes what gives up a plant by one request. */
export function givingUpPlant<Order extends {plantId: PlantId}>(
  ask: (order: Order & ErrorHandlers) => Promise<RequestResult>,
) {
  const send = sendingOnce(
    (order: Order, handlers) => ask({...order, ...handlers}),
    function* ({plantId}) {
      return (yield* checkPlantIsSeen(plantId)) === false;
    },
  );
  return (order: Order) => giveUpPlant(order.plantId, () => send(order));
}

type End = Outcome<unknown> & {
  /** The account sees the plant all the same. */
  isKept?: boolean;
};

export function* giveUpPlant(plantId: PlantId, work: () => SagaGenerator<End>): SagaGenerator<End> {
  const end = giveUp(plantId);
  let isGone = false;
  try {
    const outcome = yield* work();
    isGone = outcome.status && !outcome.isKept;
    if (isGone || (!outcome.status && outcome.mayBeDone)) appEventEmitter.emit(EVENT_UPDATE_PLANT_LIST);
    if (isGone) leave(plantId);
    return outcome;
  } finally {
    end(isGone);
  }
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
