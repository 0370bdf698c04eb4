/** Effect handlers that follow, delete and release plants, and load and change single plants. */
import {dataOf} from '@/common/effects/answer';
import {operation} from '@/common/effects/operation';
import {sendingOnce} from '@/common/effects/sendingOnce';
import {followPlants} from '@/domain/plants/followPlants';
import {givingUpPlant} from '@/domain/plants/giveUpPlant';
import {
  deletePlant,
  getPlantBasicInfo,
  releasePlant4B,
  releasePlant4C,
  requestPlantList,
  updatePlantAuthorizeLimitedState,
} from '@/domain/plants/plantService';
import {getPlantEnergyFilterList} from '@/foundation/enums';
import {silently} from '@/foundation/http/silently';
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
import {every, saving} from '@/store/effects/bindings';
import {call} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';

type PlantListPayload = {plantIds: PlantId[]};
type PlantPayload = {plantId: PlantId};
type RelationPayload = PlantPayload & {relationId: number | string};

const hasPlants = ({plantIds}: PlantListPayload) => plantIds.length > 0;
const getTargetPlantId = ({plantId}: PlantPayload) => plantId;

export const addFollowPlant = operation(
  ({plantIds}: PlantListPayload) => followPlants({plantIds, isFollowed: true}),
  hasPlants,
);
export const removeFollowPlant = operation(
  ({plantIds}: PlantListPayload) => followPlants({plantIds, isFollowed: false}),
  hasPlants,
);

/** Loads all plants that the user follows, sorted by name. */
export const requestAttentionPlantList = operation(() =>
  requestPlantList(
    {'order.direction': 'ASC', 'order.property': 'name', page: 1, size: 9999},
    {following: true, station: {powerTypeList: getPlantEnergyFilterList()}},
  ),
);

export const deleteOwnPlant = operation(
  givingUpPlant(({plantId, ...handlers}: PlantPayload) => deletePlant({plantIds: [plantId], ...handlers})),
);
export const releasePlant4Business = operation(givingUpPlant<RelationPayload>(releasePlant4B));
export const releasePlant4User = operation(givingUpPlant<RelationPayload>(releasePlant4C));

export const requestPlantBasicInfo = operation(
  ({plantId}: PlantPayload) => getPlantBasicInfo({plantId}),
  getTargetPlantId,
);
export const changeAuthorizeLimitedState = operation(
  sendingOnce(
    ({plantId, authOpen}: PlantPayload & {authOpen?: boolean}, handlers) =>
      updatePlantAuthorizeLimitedState({plantId, authOpen, ...handlers}),
    function* ({plantId, authOpen = true}) {
      const plant = dataOf(yield* call(getPlantBasicInfo, {plantId, ...silently}));
      return plant?.authOpen === authOpen;
    },
  ),
  getTargetPlantId,
);

export const plantOperationEffects = {
  [ADD_ATTENTION_PLANT]: every(addFollowPlant),
  [REMOVE_ATTENTION_PLANT]: every(removeFollowPlant),
  [REQUEST_ATTENTION_PLANT_LIST]: requestAttentionPlantList,
  // The service refuses a second request for the same plant. The screen would then show an error although the first one
  // has succeeded.
  [REQUEST_DELETE_PLANT]: saving(deleteOwnPlant, getTargetPlantId),
  [REQUEST_RELEASE_PLANT_4_B]: saving(releasePlant4Business, getTargetPlantId),
  [REQUEST_RELEASE_PLANT_4_C]: saving(releasePlant4User, getTargetPlantId),
  [REQUEST_PLANT_BASE_INFO]: requestPlantBasicInfo,
  [UPDATE_PLANT_AUTH_LIMIT_STATE]: changeAuthorizeLimitedState,
};
