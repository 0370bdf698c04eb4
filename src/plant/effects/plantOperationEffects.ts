/** What the user does with plants: follow them, delete them, give them back and open them to others. */
import type {FromScreen} from '@/common/effects/answer';
import {operation} from '@/common/effects/operation';
import {giveUpPlant} from '@/domain/plants/giveUpPlant';
import {
  addAttentionPlant,
  deleteAttentionPlant,
  deletePlant,
  getPlantBasicInfo,
  releasePlant4B,
  releasePlant4C,
  requestPlantList,
  updatePlantAuthorizeLimitedState,
} from '@/domain/plants/plantService';
import {getPlantEnergyFilterList} from '@/foundation/enums';
import type {RequestResult} from '@/foundation/http/client';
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
import {withLoading} from '@/store/effects/loading';
import type {PlantId} from '@/store/records/plantListRecord';

type Plants = {plantIds: PlantId[]};
type OnePlant = {plantId: PlantId};
type Relation = OnePlant & {relationId: number | string};

const hasPlants = ({plantIds}: Plants) => plantIds.length > 0;
const plantOf = ({plantId}: OnePlant) => plantId;

export const addFollowPlant = operation(({plantIds}: Plants) => addAttentionPlant({plantIds}), hasPlants);
export const removeFollowPlant = operation(
  ({plantIds}: Plants) => deleteAttentionPlant({plantIds}),
  hasPlants,
);

/** Every plant that the user follows, by name. */
export const requestAttentionPlantList = operation(() =>
  requestPlantList(
    {'order.direction': 'ASC', 'order.property': 'name', page: 1, size: 9999},
    {following: true, station: {powerTypeList: getPlantEnergyFilterList()}},
  ),
);

const givingUp = <Request extends OnePlant>(ask: (request: Request) => Promise<RequestResult>) =>
  function* ({payload}: {type: string; payload: Request & FromScreen}) {
    const {goNextCallback, isShowLoading = true} = payload;
    const {status = false, data} = yield* withLoading(isShowLoading, () =>
      giveUpPlant(payload.plantId, () => ask(payload)),
    );
    goNextCallback?.(status, data);
  };

export const deleteOwnPlant = givingUp(({plantId}: OnePlant) => deletePlant({plantIds: [plantId]}));
export const releasePlant4Business = givingUp(({plantId, relationId}: Relation) =>
  releasePlant4B({plantId, relationId}),
);
export const releasePlant4User = givingUp(({plantId, relationId}: Relation) =>
  releasePlant4C({plantId, relationId}),
);

export const requestPlantBasicInfo = operation(
  ({plantId}: OnePlant) => getPlantBasicInfo({plantId}),
  plantOf,
);
export const changeAuthorizeLimitedState = operation(
  ({plantId, authOpen}: OnePlant & {authOpen?: boolean}) =>
    updatePlantAuthorizeLimitedState({plantId, authOpen}),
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
