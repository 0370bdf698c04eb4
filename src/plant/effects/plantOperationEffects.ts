/** What the user does with plants: follow them, delete them, give them back and open them to others. */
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

type Plants = {plantIds: PlantId[]};
type OnePlant = {plantId: PlantId};
type Relation = OnePlant & {relationId: number | string};

const hasPlants = ({plantIds}: Plants) => plantIds.length > 0;
const plantOf = ({plantId}: OnePlant) => plantId;

export const addFollowPlant = operation(
  ({plantIds}: Plants) => followPlants({plantIds, isFollowed: true}),
  hasPlants,
);
export const removeFollowPlant = operation(
  ({plantIds}: Plants) => followPlants({plantIds, isFollowed: false}),
  hasPlants,
);

/** Every plant that the user follows, by name. */
export const requestAttentionPlantList = operation(() =>
  requestPlantList(
    {'order.direction': 'ASC', 'order.property': 'name', page: 1, size: 9999},
    {following: true, station: {powerTypeList: getPlantEnergyFilterList()}},
  ),
);

export const deleteOwnPlant = operation(
  givingUpPlant(({plantId, ...handlers}: OnePlant) => deletePlant({plantIds: [plantId], ...handlers})),
);
export const releasePlant4Business = operation(givingUpPlant<Relation>(releasePlant4B));
export const releasePlant4User = operation(givingUpPlant<Relation>(releasePlant4C));

export const requestPlantBasicInfo = operation(
  ({plantId}: OnePlant) => getPlantBasicInfo({plantId}),
  plantOf,
);
export const changeAuthorizeLimitedState = operation(
  sendingOnce(
    ({plantId, authOpen}: OnePlant & {authOpen?: boolean}, handlers) =>
      updatePlantAuthorizeLimitedState({plantId, authOpen, ...handlers}),
    function* ({plantId, authOpen = true}) {
      const plant = dataOf(yield* call(getPlantBasicInfo, {plantId, ...silently}));
      return plant?.authOpen === authOpen;
    },
  ),
  plantOf,
);

export const plantOperationEffects = {
  [ADD_ATTENTION_PLANT]: every(addFollowPlant),
  [REMOVE_ATTENTION_PLANT]: every(removeFollowPlant),
  [REQUEST_ATTENTION_PLANT_LIST]: requestAttentionPlantList,
  // Asked twice, the service would refuse the second time, and the screen would hear only that.
  [REQUEST_DELETE_PLANT]: saving(deleteOwnPlant, plantOf),
  [REQUEST_RELEASE_PLANT_4_B]: saving(releasePlant4Business, plantOf),
  [REQUEST_RELEASE_PLANT_4_C]: saving(releasePlant4User, plantOf),
  [REQUEST_PLANT_BASE_INFO]: requestPlantBasicInfo,
  [UPDATE_PLANT_AUTH_LIMIT_STATE]: changeAuthorizeLimitedState,
};
