/** To whom a plant is open besides its owner: organisations, users and members. Each list comes whole. */
import {loading} from '@/common/effects/operation';
import {
  getPlantRelatedBusinessList,
  getPlantRelatedMemberList,
  getPlantRelatedUserList,
} from '@/domain/parties/services/roleService';
import {REQUEST_PLANT_BUSINESS, REQUEST_PLANT_MEMBER, REQUEST_PLANT_USER} from '@/store/actionTypes';
import type {PlantId} from '@/store/records/plantListRecord';

type OfPlant = {plantId: PlantId};

const size = 1000;

export const plantAccessEffects = {
  [REQUEST_PLANT_BUSINESS]: loading(({plantId}: OfPlant) => getPlantRelatedBusinessList({plantId, size})),
  [REQUEST_PLANT_USER]: loading(({plantId}: OfPlant) => getPlantRelatedUserList({plantId, size})),
  [REQUEST_PLANT_MEMBER]: loading(({plantId}: OfPlant) => getPlantRelatedMemberList({plantId, size})),
};
