import {RefreshState} from '@/foundation/enums';

type PickerQuery = {isLoading: boolean; hasFailed: boolean; reload: () => void};

/**
 * Returns the props with which the list of a picker shows that its options are loading, could not be loaded, or do not
 * exist.
 */
export function getPickerListState({isLoading, hasFailed, reload}: PickerQuery) {
  const loadedState = hasFailed ? RefreshState.Failure : RefreshState.EmptyData;
  return {
    refreshState: isLoading ? RefreshState.HeaderRefreshing : loadedState,
    onHeaderRefresh: reload,
    onFooterRefresh: reload,
  };
}
