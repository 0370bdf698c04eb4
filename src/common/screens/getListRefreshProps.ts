import {RefreshState} from '@/foundation/enums';

type PickerQuery = {isLoading: boolean; hasFailed: boolean; reload: () => void};

/** Returns the props with which a list shows that its entries are loading, could not be loaded, or do not exist. */
export function getListRefreshProps({isLoading, hasFailed, reload}: PickerQuery) {
  const loadedState = hasFailed ? RefreshState.Failure : RefreshState.EmptyData;
  return {
    refreshState: isLoading ? RefreshState.HeaderRefreshing : loadedState,
    onHeaderRefresh: reload,
    onFooterRefresh: reload,
  };
}
