import {NavigationContext} from '@react-navigation/native';
import {useContext, useEffect, useEffectEvent, useRef} from 'react';
import {Keyboard, TextInput, type View} from 'react-native';

const getFocusedInput = () => TextInput.State.currentlyFocusedInput();

/**
 * Closes the keyboard while a form is disabled. Afterwards focuses the last used field again, unless another one has
 * the focus or the page is closing. Returns the `ref` for the view around the form.
 */
export function useRestoreFocus(isDisabled: boolean) {
  const areaRef = useRef<View>(null);
  const lastFocused = useRef<ReturnType<typeof getFocusedInput>>(null);
  const navigation = useContext(NavigationContext);

  const restoreFocus = useEffectEvent(() => {
    const isScreenFocused = navigation?.isFocused() ?? true;
    if (isScreenFocused && !getFocusedInput()) lastFocused.current?.focus();
    lastFocused.current = null;
  });
  useEffect(() => {
    if (!isDisabled) return restoreFocus();
    lastFocused.current = getFocusedInput();
    Keyboard.dismiss();
  }, [isDisabled]);

  return areaRef;
}
