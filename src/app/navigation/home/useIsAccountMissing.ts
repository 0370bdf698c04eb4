import {useEffect, useEffectEvent, useState} from 'react';
import {REQUEST_MISSING_ACCOUNT} from '@/account/accountActions';
import {useOnForeground} from '@/common/navigation/useOnForeground';
import {useAppSelector} from '@/store/hooks';
import {useSave} from '@/store/useSave';

/** Milliseconds. The first retry is early, because a single request may fail by chance. */
const FIRST_RETRY_DELAY = 2000;
/** Milliseconds. */
const RETRY_DELAY = 10_000;

/**
 * Returns whether the account or its permissions could not be loaded, and requests them again until they are. The home
 * screen calls it for all tabs, because some of them only show the account and never request it.
 */
export function useIsAccountMissing(): boolean {
  const isMissing = useAppSelector(state => state.mine.isMissing);
  const {save} = useSave(REQUEST_MISSING_ACCOUNT);
  const [attempts, setAttempts] = useState(0);
  const load = () => save({}, ok => setAttempts(count => (ok ? 0 : count + 1)));
  const loadLater = useEffectEvent(load);

  useEffect(() => {
    if (!isMissing) return;
    const timer = setTimeout(() => loadLater(), attempts === 0 ? FIRST_RETRY_DELAY : RETRY_DELAY);
    return () => clearTimeout(timer);
  }, [isMissing, attempts]);
  useOnForeground(isFromOutside => isFromOutside && isMissing && load());

  return isMissing;
}
