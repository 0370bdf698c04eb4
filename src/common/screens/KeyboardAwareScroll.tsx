/** A form that can be scrolled, with the field that is typed in kept above the keyboard. */
import {ScrollView, type ScrollViewProps} from 'react-native';
import {useInsets} from '@/ui/useInsets';
import {KeyboardRoom} from './KeyboardRoom';

export function KeyboardAwareScroll({contentContainerStyle, ...scroll}: ScrollViewProps) {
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
