import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent} from 'react';
import {AppState} from 'react-native';

/** Milliseconds. */
const MAX_AGE = 10 * 60_000;

/** Returns true after 10 minutes, and also if the clock of the phone has been set back by more than that. */
export const isStale = (loadedAt: number) => Math.abs(Date.now() - loadedAt) > MAX_AGE;

/**
 * Calls the handler when the screen opens, when the user returns to it from another screen, and when the application
 * returns from the background while the screen is visible. `isFromBackground` is true only in the last case.
 */
export function useOnFocusOrForeground(handler: (isFromBackground: boolean) => void) {
  const isFocused = useIsFocused();
  const handleReturn = useEffectEvent(handler);
  useEffect(() => {
    if (!isFocused) return;
    handleReturn(false);
    const subscription = AppState.addEventListener(
      'change',
      state => state === 'active' && handleReturn(true),
    );
    return () => subscription.remove();
  }, [isFocused]);
}
