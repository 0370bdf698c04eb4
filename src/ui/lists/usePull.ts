/**
 * Pulling down a page that also loads by itself: it shows as refreshing only what the user has asked for. Goes into a
 * `PullToRefresh`.
 */
import {useState} from 'react';

export function usePull({isLoading, reload}: {isLoading: boolean; reload: () => void}) {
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
