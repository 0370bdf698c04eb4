/**
 * Lies over what has just come into sight and takes the taps for a moment: the second of a double tap was meant
 * for what was there before. A new `key` raises it again.
 */
import {useEffect, useImperativeHandle, useState} from 'react';
import {StyleSheet, View, type ViewProps} from 'react-native';
import {tapShieldRef} from '@/foundation/holders/tapShield';

const DOUBLE_TAP = 300;

/** In a browser a tap beside a field takes the focus from it. The page that has come may have one to be typed in. */
const keepFocus = {onMouseDown: (event: {preventDefault(): void}) => event.preventDefault()} as ViewProps;

export function TapShield() {
  const [isUp, setUp] = useState(true);

  useEffect(() => {
    const timer = setTimeout(() => setUp(false), DOUBLE_TAP);
    return () => clearTimeout(timer);
  }, []);

  // A phone leaves out views that draw nothing, and taps would go through.
  return isUp && <View {...keepFocus} collapsable={false} style={StyleSheet.absoluteFill} />;
}

/** The one over the whole application, which presses raise: see `useSinglePress`. */
export function PressShield() {
  const [raisings, setRaisings] = useState(0);
  useImperativeHandle(tapShieldRef, () => ({raise: () => setRaisings(count => count + 1)}), []);
  return raisings > 0 && <TapShield key={raisings} />;
}
