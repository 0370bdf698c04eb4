/** Takes the place of the tabs while the account or its rights could not be loaded, and keeps trying. */
import {useEffect, useEffectEvent, useState} from 'react';
import {REQUEST_MISSING_ACCOUNT} from '@/account/accountActions';
import {useComingBack} from '@/common/navigation/useComingBack';
import {useSave} from '@/store/useSave';
import {OnItsWay} from '@/ui/lists/OnItsWay';

/** So soon after the network is back the account is there. */
const PAUSE = 10_000;

export function MissingAccountPage() {
  const {save, isSaving} = useSave(REQUEST_MISSING_ACCOUNT);
  const [attempts, setAttempts] = useState(0);
  const load = () => save({}, () => setAttempts(count => count + 1));
  const loadLater = useEffectEvent(load);

  useEffect(() => {
    const timer = setTimeout(() => loadLater(), PAUSE);
    return () => clearTimeout(timer);
  }, [attempts]);
  useComingBack(isFromOutside => isFromOutside && load());

  return <OnItsWay hasFailed={!isSaving} reload={load} />;
}
