/** What the account may do with a plant, for pages that need no more of it: `may(checkPlantIsCanEdit)`. */
import type {PlantId} from '@/store/plantListRecord';
import {usePlantRecord} from './usePlantRecord';

export const usePlantRights = (plantId: PlantId | null | undefined) => usePlantRecord(plantId).may;
