import {useState} from 'react';

/**
 * Returns the props for `PullToRefresh` on a page that also reloads automatically. The spinner shows only if the user
 * has pulled the page down.
 */
export function usePullToRefresh({isLoading, reload}: {isLoading: boolean; reload: () => void}) {
  const [isPulled, setPulled] = useState(false);
  if (isPulled && !isLoading) setPulled(false);
  return {
    refreshing: isPulled && isLoading,
    onRefresh: () => {
      setPulled(true);
      reload();
    },
  };
}
