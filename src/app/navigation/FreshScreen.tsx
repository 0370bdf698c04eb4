/** A new screen lets taps pass it by for a moment: the second of a double tap was meant for the screen before. */
import {useEffect, useState, type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';

const DOUBLE_TAP = 300;

export function FreshScreen({children}: {children: ReactNode}) {
  const [isFresh, setIsFresh] = useState(true);

  useEffect(() => {
    const timer = setTimeout(() => setIsFresh(false), DOUBLE_TAP);
    return () => clearTimeout(timer);
  }, []);

  return (
    <>
      {children}
      {isFresh && <View style={StyleSheet.absoluteFill} />}
    </>
  );
}
