/** Renews a list when somebody comes back to it after so long that it may lack what has happened meanwhile. */
import {useEffect, useEffectEvent, useRef} from 'react';
import {RefreshState, type RefreshStateValue} from '@/foundation/enums';
import {isOld, useComingBack} from './useComingBack';

export function useFreshList(refreshState: RefreshStateValue, renew: () => void): void {
  const renewedAt = useRef(0);
  const isRenewing = refreshState === RefreshState.HeaderRefreshing;

  // Further pages do not make the first one younger. What could not be renewed is tried again on the next way back.
  const settle = useEffectEvent(() => {
    renewedAt.current = refreshState === RefreshState.Failure ? 0 : Date.now();
  });
  useEffect(() => {
    if (!isRenewing) settle();
  }, [isRenewing]);

  useComingBack(() => {
    if (!isRenewing && isOld(renewedAt.current)) renew();
  });
}
