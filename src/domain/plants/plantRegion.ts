/** Where plants lie, as requests name it. */
import type {PlantRegion} from '@/store/plantRecord';

export type {PlantRegion};

/** Sent where plants of every region are meant. */
export const anyRegion: PlantRegion = {
  nationId: '',
  level1: '',
  level2: '',
  level3: '',
  level4: '',
  level5: '',
  timezone: '',
};
