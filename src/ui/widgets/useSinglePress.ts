import {useRef} from 'react';
import {DOUBLE_TAP, tapShieldRef} from '@/foundation/holders/tapShield';

export type PressOptions = {
  /**
   * For checkboxes, legends and tabs, which users press in quick succession: ignores presses for only 300 ms, and does
   * not block other controls.
   */
  acceptsRapidPresses?: boolean;
  /**
   * Ignores presses for only 300 ms, because the user may correct a rejected text and press the button again within a
   * second.
   */
  acceptsQuickRetry?: boolean;
};

/** Milliseconds. */
const MIN_PRESS_INTERVAL = 1000;

/**
 * Returns when the finger touched the screen, in milliseconds. `Date.now()` would be too late for the second tap if
 * the application was still busy with the first one.
 */
function getTouchTime(event: unknown): number {
  const {nativeEvent, timeStamp} = (event ?? {}) as {nativeEvent?: {timestamp?: number}; timeStamp?: number};
  return nativeEvent?.timestamp ?? timeStamp ?? Date.now();
}

/**
 * Wraps `onPress` so that it runs at most once a second, even after a double tap. Each press also blocks all controls
 * for 300 ms, because another control may now be under the finger.
 */
export function useSinglePress<Event>(
  onPress: ((event: Event) => void) | undefined,
  {acceptsRapidPresses = false, acceptsQuickRetry = false}: PressOptions = {},
) {
  const lastPressTime = useRef(-Infinity);

  const press = (event: Event) => {
    const now = getTouchTime(event);
    const elapsed = Math.abs(now - lastPressTime.current);
    if (elapsed <= (acceptsRapidPresses || acceptsQuickRetry ? DOUBLE_TAP : MIN_PRESS_INTERVAL)) return;
    lastPressTime.current = now;
    if (!acceptsRapidPresses) tapShieldRef.current?.raise();
    onPress?.(event);
  };
  return onPress && press;
}
