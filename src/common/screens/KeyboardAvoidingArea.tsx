import {type ReactNode, useRef, useState} from 'react';
import {KeyboardAvoidingView, StyleSheet, View} from 'react-native';
import {isiOS} from '@/theme/screen';

/**
 * An area that ends above the keyboard on Android, where the keyboard would otherwise cover the content. On iOS, a
 * scroll view in this area has to set `automaticallyAdjustKeyboardInsets` instead.
 */
export function KeyboardAvoidingArea({children}: {children: ReactNode}) {
  const container = useRef<View>(null);
  const [top, setTop] = useState(0);
  return (
    <View
      ref={container}
      style={styles.fill}
      onLayout={() => container.current?.measureInWindow((_left, distance) => setTop(distance))}
    >
      <KeyboardAvoidingView
        enabled={!isiOS()}
        behavior="padding"
        keyboardVerticalOffset={top}
        style={styles.fill}
      >
        {children}
      </KeyboardAvoidingView>
    </View>
  );
}

const styles = StyleSheet.create({fill: {flex: 1}});
