/** Takes one press a second, so that a double tap does nothing twice. */
import {useRef} from 'react';

const QUIET_TIME = 1000;

export function useSinglePress<Event>(onPress: ((event: Event) => void) | undefined) {
  const lastPressTime = useRef(0);

  const press = (event: Event) => {
    const now = Date.now();
    if (lastPressTime.current && Math.abs(now - lastPressTime.current) <= QUIET_TIME) return;
    lastPressTime.current = now;
    onPress?.(event);
  };
  return onPress && press;
}
