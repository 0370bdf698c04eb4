/** Pulling a tab of the plant's page down. Goes into the `PullToRefresh` of the tab. */
import {usePlantRefresh} from '@/domain/plants/usePlantRefresh';
import {useAppSelector} from '@/store/hooks';

export const useRefresh = () => usePlantRefresh(useAppSelector(state => state.plantDetail.plantId));
