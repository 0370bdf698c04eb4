/** A form that can be scrolled, with the field that is typed in kept above the keyboard. */
import {useRef, useState} from 'react';
import {KeyboardAvoidingView, ScrollView, StyleSheet, View, type ScrollViewProps} from 'react-native';
import {isiOS} from '@/theme/screen';
import {useInsets} from '@/ui/useInsets';

export function KeyboardAwareScroll({contentContainerStyle, ...scroll}: ScrollViewProps) {
  const page = useRef<View>(null);
  const [top, setTop] = useState(0);
  const {bottom} = useInsets();

  return (
    <View
      ref={page}
      style={styles.page}
      onLayout={() => page.current?.measureInWindow((_left, distance) => setTop(distance))}
    >
      {/* An iPhone's scroll view makes room for the keyboard itself. */}
      <KeyboardAvoidingView
        enabled={!isiOS()}
        behavior="padding"
        keyboardVerticalOffset={top}
        style={styles.page}
      >
        <ScrollView
          automaticallyAdjustKeyboardInsets
          keyboardShouldPersistTaps="handled"
          {...scroll}
          contentContainerStyle={[{paddingBottom: bottom}, contentContainerStyle]}
        />
      </KeyboardAvoidingView>
    </View>
  );
}

const styles = StyleSheet.create({page: {flex: 1}});
