/** A form that can be scrolled, with the field that is typed in kept above the keyboard. */
import type {Ref} from 'react';
import {ScrollView, type ScrollViewProps} from 'react-native';
import {useInsets} from '@/ui/useInsets';
import {KeyboardRoom} from './KeyboardRoom';

type KeyboardAwareScrollProps = ScrollViewProps & {ref?: Ref<ScrollView>};

export function KeyboardAwareScroll({contentContainerStyle, ...scroll}: KeyboardAwareScrollProps) {
  const {bottom} = useInsets();
  return (
    <KeyboardRoom>
      <ScrollView
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        {...scroll}
        contentContainerStyle={[{paddingBottom: bottom}, contentContainerStyle]}
      />
    </KeyboardRoom>
  );
}
