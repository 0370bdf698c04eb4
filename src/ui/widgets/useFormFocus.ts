/**
 * The keyboard closes while a form is frozen. Afterwards the field has it again that had it before, unless another one
 * was found wrong or the page has done its work.
 */
import {NavigationContext} from '@react-navigation/native';
import {useContext, useEffect, useEffectEvent, useRef} from 'react';
import {Keyboard, TextInput, type View} from 'react-native';

const focusedInput = () => TextInput.State.currentlyFocusedInput();

export function useFormFocus(isFrozen: boolean) {
  const area = useRef<View>(null);
  const left = useRef<ReturnType<typeof focusedInput>>(null);
  const navigation = useContext(NavigationContext);

  const giveBack = useEffectEvent(() => {
    const isInFront = navigation?.isFocused() ?? true;
    if (isInFront && !focusedInput()) left.current?.focus();
    left.current = null;
  });
  useEffect(() => {
    if (!isFrozen) return giveBack();
    left.current = focusedInput();
    Keyboard.dismiss();
  }, [isFrozen]);

  return area;
}
