/**
 * Takes one press a second, so that a double tap does nothing twice. What lies under the finger may change with the
 * press, so nothing else takes the second tap either.
 */
import {useRef} from 'react';
import {tapShieldRef} from '@/foundation/holders/tapShield';

const QUIET_TIME = 1000;

/** When the finger was there. An application that is busy with the first tap hears of the second one much later. */
function timeOf(event: unknown): number {
  const {nativeEvent, timeStamp} = (event ?? {}) as {nativeEvent?: {timestamp?: number}; timeStamp?: number};
  return nativeEvent?.timestamp ?? timeStamp ?? Date.now();
}

/** `isSteady`: nothing moves with a press, and people press one such control quickly after another. */
export function useSinglePress<Event>(onPress: ((event: Event) => void) | undefined, isSteady = false) {
  const lastPressTime = useRef(0);

  const press = (event: Event) => {
    const now = timeOf(event);
    if (lastPressTime.current && Math.abs(now - lastPressTime.current) <= QUIET_TIME) return;
    lastPressTime.current = now;
    if (!isSteady) tapShieldRef.current?.raise();
    onPress?.(event);
  };
  return onPress && press;
}
