/**
 * Takes one press a second, so that a double tap does nothing twice. What lies under the finger may change with the
 * press, so nothing else takes the second tap either.
 */
import {useRef} from 'react';
import {DOUBLE_TAP, tapShieldRef} from '@/foundation/holders/tapShield';

export type PressManner = {
  /**
   * For ticks, legends and tabs: nothing moves with a press, and people press one such control quickly after another,
   * or the same one again to take it back.
   */
  isSteady?: boolean;
  /** Drops the second of two taps and no more: who corrects what was refused presses again within the second. */
  isReadySoon?: boolean;
};

const QUIET_TIME = 1000;

/** When the finger was there. An application that is busy with the first tap hears of the second one much later. */
function touchTimeOf(event: unknown): number {
  const {nativeEvent, timeStamp} = (event ?? {}) as {nativeEvent?: {timestamp?: number}; timeStamp?: number};
  return nativeEvent?.timestamp ?? timeStamp ?? Date.now();
}

export function useSinglePress<Event>(
  onPress: ((event: Event) => void) | undefined,
  {isSteady = false, isReadySoon = false}: PressManner = {},
) {
  const lastPressTime = useRef(-Infinity);

  const press = (event: Event) => {
    const now = touchTimeOf(event);
    const rest = Math.abs(now - lastPressTime.current);
    if (rest <= (isSteady || isReadySoon ? DOUBLE_TAP : QUIET_TIME)) return;
    lastPressTime.current = now;
    if (!isSteady) tapShieldRef.current?.raise();
    onPress?.(event);
  };
  return onPress && press;
}
