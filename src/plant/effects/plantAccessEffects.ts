/** To whom the open plant is open besides its owner: organisations, users and members. */
import {
  getPlantRelatedBusinessList,
  getPlantRelatedMemberList,
  getPlantRelatedUserList,
} from '@/domain/parties/services/roleService';
import type {Action} from '@/store/action';
import {
  REQUEST_BUSINESS_ROLES,
  REQUEST_PLANT_AUTH_LIST,
  REQUEST_PLANT_BUSINESS,
  REQUEST_PLANT_MEMBER,
  REQUEST_PLANT_USER,
  REQUEST_USER_ROLES,
} from '@/store/actionTypes';
import {put, select} from '@/store/effects/saga';
import type {PlantId} from '@/store/plantListRecord';
import {askForPlant} from './openPlant';

type OfPlant = Action<{plantId: PlantId}>;

/** All at once. */
const size = 1000;

/** With the roles to choose from. Of plants that came from others, only the own members are anyone's business. */
export function* getPlantAuthList({payload}: OfPlant) {
  const {plantId} = payload;
  const {isOwnedPlant} = yield* select(state => state.plantDetail.plantOwner);
  yield* put({type: REQUEST_USER_ROLES});
  yield* put({type: REQUEST_BUSINESS_ROLES});
  if (isOwnedPlant) {
    yield* put({type: REQUEST_PLANT_BUSINESS, payload: {plantId}});
    yield* put({type: REQUEST_PLANT_USER, payload: {plantId}});
  }
  yield* put({type: REQUEST_PLANT_MEMBER, payload: {plantId}});
}

export function* getPlantBusinessList({payload: {plantId}}: OfPlant) {
  const page = yield* askForPlant(() => getPlantRelatedBusinessList({plantId, size}));
  if (page) yield* put({type: 'saveAuthBusinessList', payload: page.data});
}

export function* getPlantUserList({payload: {plantId}}: OfPlant) {
  const page = yield* askForPlant(() => getPlantRelatedUserList({plantId, size}));
  if (page) yield* put({type: 'saveAuthUserList', payload: page.data});
}

export function* getPlantMemberList({payload: {plantId}}: OfPlant) {
  const page = yield* askForPlant(() => getPlantRelatedMemberList({plantId, size}));
  if (page) yield* put({type: 'saveAuthMemberList', payload: page.data});
}

export const plantAccessEffects = {
  [REQUEST_PLANT_AUTH_LIST]: getPlantAuthList,
  [REQUEST_PLANT_BUSINESS]: getPlantBusinessList,
  [REQUEST_PLANT_USER]: getPlantUserList,
  [REQUEST_PLANT_MEMBER]: getPlantMemberList,
};
