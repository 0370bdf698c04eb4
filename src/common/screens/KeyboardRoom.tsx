/**
 * Ends above the keyboard. Android lets the keyboard cover the page; an iPhone does too, but a scroll view makes room
 * there by itself when it has `automaticallyAdjustKeyboardInsets`.
 */
import {useRef, useState, type ReactNode} from 'react';
import {KeyboardAvoidingView, StyleSheet, View} from 'react-native';
import {isiOS} from '@/theme/screen';

export function KeyboardRoom({children}: {children: ReactNode}) {
  const room = useRef<View>(null);
  const [top, setTop] = useState(0);
  return (
    <View
      ref={room}
      style={styles.room}
      onLayout={() => room.current?.measureInWindow((_left, distance) => setTop(distance))}
    >
      <KeyboardAvoidingView
        enabled={!isiOS()}
        behavior="padding"
        keyboardVerticalOffset={top}
        style={styles.room}
      >
        {children}
      </KeyboardAvoidingView>
    </View>
  );
}

const styles = StyleSheet.create({room: {flex: 1}});
