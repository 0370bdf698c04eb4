/*
 * Joins the two ways of making room for the keyboard: the surrounding area does it on Android, and
 * the insets of the scroll view do it on iOS.
 */
import type {Ref} from 'react';
import {ScrollView, type ScrollViewProps} from 'react-native';
import {useInsets} from '@/ui/useInsets';
import {KeyboardAvoidingArea} from './KeyboardAvoidingArea';

type KeyboardAwareScrollProps = ScrollViewProps & {ref?: Ref<ScrollView>};

/** A scroll view for forms. Keeps the focused field visible above the keyboard. */
export function KeyboardAwareScroll({contentContainerStyle, ...scroll}: KeyboardAwareScrollProps) {
  const {bottom} = useInsets();
  // `scroll` comes after the two keyboard settings, so a caller can replace them. A
  // `paddingBottom` from the caller likewise replaces the bottom inset.
  return (
    <KeyboardAvoidingArea>
      <ScrollView
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        {...scroll}
        contentContainerStyle={[{paddingBottom: bottom}, contentContainerStyle]}
      />
    </KeyboardAvoidingArea>
  );
}
