/**
 * Effect handlers that follow, delete and release plants, and load and change their records. If an account releases a
 * plant, it gives up the access that the owner has granted.
 */
import {makeIdempotent} from '@/common/effects/makeIdempotent';
import {createRequestHandler} from '@/common/effects/requestHandlers';
import {getData} from '@/common/effects/results';
import {createPlantRemoval} from '@/domain/plants/plantRemoval';
import {
  deletePlant,
  getPlantBasicInfo,
  releasePlant4B,
  releasePlant4C,
  requestPlantList,
  updatePlantAuthorizeLimitedState,
} from '@/domain/plants/plantService';
import {setPlantsFollowed} from '@/domain/plants/setPlantsFollowed';
import {getPlantEnergyFilterList} from '@/foundation/enums';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import {
  ADD_ATTENTION_PLANT,
  REMOVE_ATTENTION_PLANT,
  REQUEST_ATTENTION_PLANT_LIST,
  REQUEST_DELETE_PLANT,
  REQUEST_PLANT_BASE_INFO,
  REQUEST_RELEASE_PLANT_4_B,
  REQUEST_RELEASE_PLANT_4_C,
  UPDATE_PLANT_AUTH_LIMIT_STATE,
} from '@/store/actionTypes';
import {inParallel, oneAtATime} from '@/store/effects/bindings';
import {call} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';

type PlantListPayload = {plantIds: PlantId[]};
type PlantPayload = {plantId: PlantId};
type RelationPayload = PlantPayload & {relationId: number | string};

/**
 * Gives false for an empty list. The length is read without a check, so a payload for the follow
 * handlers must contain an array.
 */
const hasPlants = ({plantIds}: PlantListPayload) => plantIds.length > 0;
/**
 * Serves two purposes: createRequestHandler receives it next to a request, and oneAtATime receives
 * it to tell the plants of removal requests apart. A change here affects both.
 */
const getTargetPlantId = ({plantId}: PlantPayload) => plantId;

export const addFollowPlant = createRequestHandler(
  ({plantIds}: PlantListPayload) => setPlantsFollowed({plantIds, isFollowed: true}),
  hasPlants,
);
export const removeFollowPlant = createRequestHandler(
  ({plantIds}: PlantListPayload) => setPlantsFollowed({plantIds, isFollowed: false}),
  hasPlants,
);

/** Loads all plants that the user follows, sorted by name. */
export const requestAttentionPlantList = createRequestHandler(() =>
  requestPlantList(
    {'order.direction': 'ASC', 'order.property': 'name', page: 1, size: 9999},
    {following: true, station: {powerTypeList: getPlantEnergyFilterList()}},
  ),
);

/**
 * deletePlant expects a list, so the single ID is wrapped in one. Everything else that arrives
 * with the ID is passed on unchanged and must not be dropped here.
 */
export const deleteOwnPlant = createRequestHandler(
  createPlantRemoval(({plantId, ...handlers}: PlantPayload) =>
    deletePlant({plantIds: [plantId], ...handlers}),
  ),
);
/**
 * Unlike deletePlant, the release requests are handed over directly, because they take the plant
 * and its relationId as they come.
 */
export const releasePlant4Business = createRequestHandler(
  createPlantRemoval<RelationPayload>(releasePlant4B),
);
export const releasePlant4User = createRequestHandler(createPlantRemoval<RelationPayload>(releasePlant4C));

/**
 * Only the ID is passed on, so other fields of the payload do not reach the service.
 */
export const requestPlantBasicInfo = createRequestHandler(
  ({plantId}: PlantPayload) => getPlantBasicInfo({plantId}),
  getTargetPlantId,
);
/**
 * makeIdempotent gets two functions: the first sends the change, the second reads the plant and
 * tells whether it already has the wanted state. If true is wanted and the record says false, the
 * answer is false.
 */
export const changeAuthorizeLimitedState = createRequestHandler(
  makeIdempotent(
    ({plantId, authOpen}: PlantPayload & {authOpen?: boolean}, handlers) =>
      updatePlantAuthorizeLimitedState({plantId, authOpen, ...handlers}),
    function* ({plantId, authOpen = true}) {
      // If no record arrives, `plant` is undefined and the comparison below gives false. This
      // relies on the default for authOpen: without it, an omitted value would equal the missing
      // one and count as success.
      const plant = getData(yield* call(getPlantBasicInfo, {plantId, ...withoutErrorMessages}));
      return plant?.authOpen === authOpen;
    },
  ),
  getTargetPlantId,
);

/**
 * Following is bound in parallel, so requests for different plants can overlap. Deleting and
 * releasing are keyed by plant instead, so all three need a plantId in their payload.
 */
export const plantOperationEffects = {
  [ADD_ATTENTION_PLANT]: inParallel(addFollowPlant),
  [REMOVE_ATTENTION_PLANT]: inParallel(removeFollowPlant),
  [REQUEST_ATTENTION_PLANT_LIST]: requestAttentionPlantList,
  // The service refuses a second request for the same plant. The screen would then show an error although the first one
  // has succeeded.
  [REQUEST_DELETE_PLANT]: oneAtATime(deleteOwnPlant, getTargetPlantId),
  [REQUEST_RELEASE_PLANT_4_B]: oneAtATime(releasePlant4Business, getTargetPlantId),
  [REQUEST_RELEASE_PLANT_4_C]: oneAtATime(releasePlant4User, getTargetPlantId),
  [REQUEST_PLANT_BASE_INFO]: requestPlantBasicInfo,
  [UPDATE_PLANT_AUTH_LIMIT_STATE]: changeAuthorizeLimitedState,
};
