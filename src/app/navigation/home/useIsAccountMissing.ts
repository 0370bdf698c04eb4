import {useEffect, useEffectEvent, useState} from 'react';
import {REQUEST_MISSING_ACCOUNT} from '@/account/accountActions';
import {useOnFocusOrForeground} from '@/common/navigation/useOnFocusOrForeground';
import {useAppSelector} from '@/store/hooks';
import {useSave} from '@/store/useSave';

/** Milliseconds. The first retry is early, because a single request may fail by chance. */
const FIRST_RETRY_DELAY = 2000;
/** Milliseconds. */
const RETRY_DELAY = 10_000;

/**
 * Returns true if the account or its permissions could not be loaded, and requests them again until that succeeds. The
 * home screen calls this hook for all tabs, because some tabs only show the account and never request it.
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
  useOnFocusOrForeground(isFromBackground => isFromBackground && isMissing && load());

  return isMissing;
}
