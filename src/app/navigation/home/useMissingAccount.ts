/**
 * Says whether the account or its rights could not be loaded, and keeps trying until they are there. The home does so
 * itself, because whoever has changed the view looks at a page that shows the account as it is.
 */
import {useEffect, useEffectEvent, useState} from 'react';
import {REQUEST_MISSING_ACCOUNT} from '@/account/accountActions';
import {useComingBack} from '@/common/navigation/useComingBack';
import {useAppSelector} from '@/store/hooks';
import {useSave} from '@/store/useSave';

/** One answer may have been lost by chance. After that, so soon after the network is back the account is there. */
const FIRST_PAUSE = 2000;
const PAUSE = 10_000;

export function useMissingAccount(): boolean {
  const isMissing = useAppSelector(state => state.mine.isMissing);
  const {save} = useSave(REQUEST_MISSING_ACCOUNT);
  const [attempts, setAttempts] = useState(0);
  const load = () => save({}, ok => setAttempts(count => (ok ? 0 : count + 1)));
  const loadLater = useEffectEvent(load);

  useEffect(() => {
    if (!isMissing) return;
    const timer = setTimeout(() => loadLater(), attempts === 0 ? FIRST_PAUSE : PAUSE);
    return () => clearTimeout(timer);
  }, [isMissing, attempts]);
  useComingBack(isFromOutside => isFromOutside && isMissing && load());

  return isMissing;
}
