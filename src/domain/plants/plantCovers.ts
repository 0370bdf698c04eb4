/** The default images of plants without a cover image. */
import type {ImageRequireSource} from 'react-native';
import plantCover from '@/resources/assets/plant_cover.png';
import plantCoverHorizontal from '@/resources/assets/plant_cover_horizontal.png';

/** All types of plants have the same image. */
export const parsePlantDefaultCover = (_plantType?: string | null): ImageRequireSource => plantCover;
export const parsePlantDefaultCoverHorizontal = (_plantType?: string | null): ImageRequireSource =>
  plantCoverHorizontal;
