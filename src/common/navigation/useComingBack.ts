/** Does something when the user comes back to a screen, from another one or from outside the application. */
import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent} from 'react';
import {AppState} from 'react-native';

/** After that, what was today's may be yesterday's. */
const FRESH_FOR = 10 * 60_000;

/** The clock may have been set back since. */
export const isOld = (loadedAt: number) => Math.abs(Date.now() - loadedAt) > FRESH_FOR;

export function useComingBack(handler: (isFromOutside: boolean) => void) {
  const isInFront = useIsFocused();
  const comeBack = useEffectEvent(handler);
  useEffect(() => {
    if (!isInFront) return;
    comeBack(false);
    const listening = AppState.addEventListener('change', state => state === 'active' && comeBack(true));
    return () => listening.remove();
  }, [isInFront]);
}
