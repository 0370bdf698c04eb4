/**
 * Removes a plant from the user's account: by deleting it, by returning it to its owner, or by ending the user's own
 * access as a member.
 */
import {StackActions} from '@react-navigation/native';
import {type CommandResult, makeIdempotent} from '@/common/effects/makeIdempotent';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {navigationRef} from '@/foundation/holders/navigation';
import type {ErrorHandlers, RequestResult} from '@/foundation/http/client';
import {trackRemoval} from '@/foundation/http/pendingRemovals';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import {getRootStateByRoot, navigateByRoot} from '@/foundation/platform/navigation';
import {EVENT_UPDATE_PLANT_LIST} from '@/store/actionTypes';
import {call, type SagaGenerator} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';
import {getPlantBasicInfo} from './plantRecords';

/** Checks whether the account can still see a plant. Returns undefined if the request fails for any other reason. */
export function* checkPlantIsVisible(plantId: PlantId): SagaGenerator<boolean | undefined> {
  const {status, data} = yield* call(getPlantBasicInfo, {plantId, ...withoutErrorMessages});
  if (status) return true;
  return data?.code === 'NO_STATION_EXISTS' ? false : undefined;
}

/**
 * Creates a function that removes a plant with a single request. If the request gets no response, the function checks
 * whether the plant still exists.
 */
export function createPlantRemoval<Removal extends {plantId: PlantId}>(
  request: (removal: Removal & ErrorHandlers) => Promise<RequestResult>,
) {
  const send = makeIdempotent(
    (removal: Removal, handlers) => request({...removal, ...handlers}),
    function* ({plantId}) {
      return (yield* checkPlantIsVisible(plantId)) === false;
    },
  );
  return (removal: Removal) => runPlantRemoval(removal.plantId, () => send(removal));
}

type RemovalOutcome = CommandResult<unknown> & {
  /** The account can still see the plant, for example because its role includes all plants. */
  isKept?: boolean;
};

/**
 * Runs `work`, which removes the plant. If it succeeds, the plant list is reloaded and the plant's pages are closed.
 * Other requests for the plant can fail in the meantime because it no longer exists; their errors are not shown.
 */
export function* runPlantRemoval(
  plantId: PlantId,
  work: () => SagaGenerator<RemovalOutcome>,
): SagaGenerator<RemovalOutcome> {
  const end = trackRemoval(plantId);
  let isRemoved = false;
  try {
    const outcome = yield* work();
    isRemoved = outcome.status && !outcome.isKept;
    if (isRemoved || (!outcome.status && outcome.mayHaveSucceeded))
      appEventEmitter.emit(EVENT_UPDATE_PLANT_LIST);
    if (isRemoved) closePlantPages(plantId);
    return outcome;
  } finally {
    end(isRemoved);
  }
}

/**
 * Closes the pages of a removed plant. If one of them is visible, the user returns to the plant list. Otherwise the
 * visible screen stays, and the pages are removed from the stack below it.
 */
function closePlantPages(plantId: PlantId) {
  const {routes, key: target} = getRootStateByRoot() ?? {routes: []};
  const pages = routes.filter(
    ({name, params}) =>
      name === 'PlantDetailPage' && String((params as {plantId?: PlantId})?.plantId) === String(plantId),
  );
  if (pages.length > 0 && pages.at(-1) === routes.at(-1)) return navigateByRoot('Monitor');
  for (const {key: source} of pages) navigationRef.current?.dispatch({...StackActions.pop(), source, target});
}
