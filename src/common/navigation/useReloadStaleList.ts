import {useEffect, useEffectEvent, useRef} from 'react';
import {RefreshState, type RefreshStateValue} from '@/foundation/enums';
import {isStale, useOnFocusOrForeground} from './useOnFocusOrForeground';

/** Reloads a list that is older than 10 minutes when the user returns to its screen or to the application. */
export function useReloadStaleList(refreshState: RefreshStateValue, reload: () => void): void {
  const reloadedAt = useRef(0);
  const isReloading = refreshState === RefreshState.HeaderRefreshing;

  // Loading further pages does not count as a reload. After a failure, the list is reloaded as soon as the user
  // returns.
  const saveReloadTime = useEffectEvent(() => {
    reloadedAt.current = refreshState === RefreshState.Failure ? 0 : Date.now();
  });
  useEffect(() => {
    if (!isReloading) saveReloadTime();
  }, [isReloading]);

  useOnFocusOrForeground(() => {
    if (!isReloading && isStale(reloadedAt.current)) reload();
  });
}
