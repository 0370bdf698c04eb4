import {NavigationContext} from '@react-navigation/native';
import {useContext, useEffect, useEffectEvent} from 'react';

/** Calls a handler when the user returns to this screen from another one, but not when the screen opens. */
export function useOnReturn(handler: () => void) {
  const navigation = useContext(NavigationContext);
  const handleReturn = useEffectEvent(handler);
  useEffect(() => {
    let hasLeft = false;
    const removeBlurListener = navigation?.addListener('blur', () => {
      hasLeft = true;
    });
    const removeFocusListener = navigation?.addListener('focus', () => {
      if (hasLeft) handleReturn();
      hasLeft = false;
    });
    return () => {
      removeBlurListener?.();
      removeFocusListener?.();
    };
  }, [navigation]);
}
