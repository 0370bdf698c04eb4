/** Effect handlers that load the organisations, users and members that have access to a plant. */
import {createQueryHandler} from '@/common/effects/requestHandlers';
import {
  getPlantRelatedBusinessList,
  getPlantRelatedMemberList,
  getPlantRelatedUserList,
} from '@/domain/parties/services/roleService';
import {REQUEST_PLANT_BUSINESS, REQUEST_PLANT_MEMBER, REQUEST_PLANT_USER} from '@/store/actionTypes';
import type {PlantId} from '@/store/records/plantListRecord';

type PlantParams = {plantId: PlantId};

/** High enough to load a whole list with one request. */
const pageSize = 1000;

export const plantAccessEffects = {
  [REQUEST_PLANT_BUSINESS]: createQueryHandler(({plantId}: PlantParams) =>
    getPlantRelatedBusinessList({plantId, size: pageSize}),
  ),
  [REQUEST_PLANT_USER]: createQueryHandler(({plantId}: PlantParams) =>
    getPlantRelatedUserList({plantId, size: pageSize}),
  ),
  [REQUEST_PLANT_MEMBER]: createQueryHandler(({plantId}: PlantParams) =>
    getPlantRelatedMemberList({plantId, size: pageSize}),
  ),
};
