/**
 * Lies over what has just come into sight and takes the taps for a moment: the second of a double tap was meant
 * for what was there before. A new `key` raises it again.
 */
import {useEffect, useImperativeHandle, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {DOUBLE_TAP, tapShieldRef} from '@/foundation/holders/tapShield';
import {keepFocus} from '@/ui/widgets/keepFocus';

/** A browser gives a tap to what lies under the finger shortly after it has left. */
const LATE_CLICK = 100;

type TapShieldProps = {
  /** Takes all taps until this is over, however long it lasts. */
  isHeld?: boolean;
};

export function TapShield({isHeld = false}: TapShieldProps) {
  const [isNew, setNew] = useState(true);
  const [touch, setTouch] = useState<'lasts' | 'over'>();

  useEffect(() => {
    const timer = setTimeout(() => setNew(false), DOUBLE_TAP);
    return () => clearTimeout(timer);
  }, []);
  useEffect(() => {
    if (touch !== 'over') return;
    const timer = setTimeout(() => setTouch(undefined), LATE_CLICK);
    return () => clearTimeout(timer);
  }, [touch]);

  if (!isHeld && !isNew && !touch) return null;
  return (
    <View
      // The page that has come may have a field to be typed in.
      {...keepFocus}
      onTouchStart={() => setTouch('lasts')}
      onTouchEnd={() => setTouch('over')}
      onTouchCancel={() => setTouch('over')}
      // A phone leaves out views that draw nothing, and taps would go through.
      collapsable={false}
      style={StyleSheet.absoluteFill}
    />
  );
}

/** The one over the whole application, which presses raise: see `useSinglePress`. */
export function PressShield() {
  const [raisings, setRaisings] = useState(0);
  useImperativeHandle(tapShieldRef, () => ({raise: () => setRaisings(count => count + 1)}), []);
  return raisings > 0 && <TapShield key={raisings} />;
}
