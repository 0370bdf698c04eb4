/** To whom a plant is open besides its owner: organisations, users and members. Each list comes whole. */
import {question} from '@/common/effects/operation';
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
  [REQUEST_PLANT_BUSINESS]: question(({plantId}: OfPlant) => getPlantRelatedBusinessList({plantId, size})),
  [REQUEST_PLANT_USER]: question(({plantId}: OfPlant) => getPlantRelatedUserList({plantId, size})),
  [REQUEST_PLANT_MEMBER]: question(({plantId}: OfPlant) => getPlantRelatedMemberList({plantId, size})),
};
