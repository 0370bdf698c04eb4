import {useEffect, useImperativeHandle, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {DOUBLE_TAP, tapShieldRef} from '@/foundation/holders/tapShield';
import {keepFocusProps} from '@/ui/widgets/keepFocusProps';

/**
 * Milliseconds. A browser sends the click only after the finger has left the screen, so the shield has to stay for this
 * time.
 */
const CLICK_DELAY = 100;

type TapShieldProps = {
  /** Blocks taps for as long as this is true, and at least for 300 ms. */
  keepsBlocking?: boolean;
};

/**
 * An invisible view that blocks taps on the new content below it for 300 ms, because the second tap of a double tap was
 * meant for the previous content. Pass a new `key` to block taps again.
 */
export function TapShield({keepsBlocking = false}: TapShieldProps) {
  const [isNew, setNew] = useState(true);
  const [touch, setTouch] = useState<'lasts' | 'over'>();

  useEffect(() => {
    const timer = setTimeout(() => setNew(false), DOUBLE_TAP);
    return () => clearTimeout(timer);
  }, []);
  useEffect(() => {
    if (touch !== 'over') return;
    const timer = setTimeout(() => setTouch(undefined), CLICK_DELAY);
    return () => clearTimeout(timer);
  }, [touch]);

  if (!keepsBlocking && !isNew && !touch) return null;
  return (
    <View
      // A blocked tap must not take the focus from a text field of the new content.
      {...keepFocusProps}
      onTouchStart={() => setTouch('lasts')}
      onTouchEnd={() => setTouch('over')}
      onTouchCancel={() => setTouch('over')}
      // React Native would remove a view without visible content from the native screen, and taps would pass through.
      collapsable={false}
      style={StyleSheet.absoluteFill}
    />
  );
}

/** Blocks all taps in the application for 300 ms after each press. Triggered by `useSinglePress`. */
export function GlobalTapShield() {
  const [pressCount, setPressCount] = useState(0);
  useImperativeHandle(tapShieldRef, () => ({raise: () => setPressCount(count => count + 1)}), []);
  return pressCount > 0 && <TapShield key={pressCount} />;
}
