/** What the user does with plants: follow them, delete them, give them back and open them to others. */
import {operation} from '@/common/effects/operation';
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
import {leading} from '@/store/effects/bindings';
import type {PlantId} from '@/store/plantListRecord';

type Plants = {plantIds: PlantId[]};
type OnePlant = {plantId: PlantId};
type Relation = OnePlant & {relationId: number | string};

const hasPlants = ({plantIds}: Plants) => plantIds.length > 0;
const hasPlant = ({plantId}: OnePlant) => plantId;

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

export const deleteOwnPlant = operation(({plantId}: OnePlant) => deletePlant({plantIds: [plantId]}));
export const releasePlant4Business = operation(({plantId, relationId}: Relation) =>
  releasePlant4B({plantId, relationId}),
);
export const releasePlant4User = operation(({plantId, relationId}: Relation) =>
  releasePlant4C({plantId, relationId}),
);

export const requestPlantBasicInfo = operation(
  ({plantId}: OnePlant) => getPlantBasicInfo({plantId}),
  hasPlant,
);
export const changeAuthorizeLimitedState = operation(
  ({plantId, authOpen}: OnePlant & {authOpen?: boolean}) =>
    updatePlantAuthorizeLimitedState({plantId, authOpen}),
  hasPlant,
);

export const plantOperationEffects = {
  [ADD_ATTENTION_PLANT]: addFollowPlant,
  [REMOVE_ATTENTION_PLANT]: removeFollowPlant,
  [REQUEST_ATTENTION_PLANT_LIST]: requestAttentionPlantList,
  // Asked twice, the service would refuse the second time, and the screen would hear only that.
  [REQUEST_DELETE_PLANT]: leading(deleteOwnPlant),
  [REQUEST_RELEASE_PLANT_4_B]: leading(releasePlant4Business),
  [REQUEST_RELEASE_PLANT_4_C]: leading(releasePlant4User),
  [REQUEST_PLANT_BASE_INFO]: requestPlantBasicInfo,
  [UPDATE_PLANT_AUTH_LIMIT_STATE]: changeAuthorizeLimitedState,
};
