/** The picture of a plant that has none of its own. */
import type {ImageRequireSource} from 'react-native';
import plantCover from '@/resources/assets/plant_cover.png';
import plantCoverHorizontal from '@/resources/assets/plant_cover_horizontal.png';

/** All kinds of plants share it so far. */
export const parsePlantDefaultCover = (_plantType?: string | null): ImageRequireSource => plantCover;
export const parsePlantDefaultCoverHorizontal = (_plantType?: string | null): ImageRequireSource =>
  plantCoverHorizontal;
