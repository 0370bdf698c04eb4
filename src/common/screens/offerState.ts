/** Lets a list say of what a picker offers whether it is on its way, has failed to come, or does not exist. */
import {RefreshState} from '@/foundation/enums';

type Asked = {isLoading: boolean; hasFailed: boolean; reload: () => void};

export function offerState({isLoading, hasFailed, reload}: Asked) {
  const rest = hasFailed ? RefreshState.Failure : RefreshState.EmptyData;
  return {
    refreshState: isLoading ? RefreshState.HeaderRefreshing : rest,
    onHeaderRefresh: reload,
    onFooterRefresh: reload,
  };
}
