/** Takes one press a second, so that a double tap does nothing twice. */
import {useRef} from 'react';

const QUIET_TIME = 1000;

/** When the finger was there. An application that is busy with the first tap hears of the second one much later. */
function timeOf(event: unknown): number {
  const {nativeEvent, timeStamp} = (event ?? {}) as {nativeEvent?: {timestamp?: number}; timeStamp?: number};
  return nativeEvent?.timestamp ?? timeStamp ?? Date.now();
}

export function useSinglePress<Event>(onPress: ((event: Event) => void) | undefined) {
  const lastPressTime = useRef(0);

  const press = (event: Event) => {
    const now = timeOf(event);
    if (lastPressTime.current && Math.abs(now - lastPressTime.current) <= QUIET_TIME) return;
    lastPressTime.current = now;
    onPress?.(event);
  };
  return onPress && press;
}
