import {usePlantRefresh} from '@/domain/plants/usePlantRefresh';
import {useAppSelector} from '@/store/hooks';

/** Returns the props for `PullToRefresh`, which reloads the open plant. */
export const usePlantDetailRefresh = () =>
  usePlantRefresh(useAppSelector(state => state.plantDetail.plantId));
