/** Does something when the user comes back to a screen from another one, and not when the screen opens. */
import {NavigationContext} from '@react-navigation/native';
import {useContext, useEffect, useEffectEvent} from 'react';

export function useReturn(handler: () => void) {
  const navigation = useContext(NavigationContext);
  const comeBack = useEffectEvent(handler);
  useEffect(() => {
    let isLeft = false;
    const stopBlur = navigation?.addListener('blur', () => {
      isLeft = true;
    });
    const stopFocus = navigation?.addListener('focus', () => {
      if (isLeft) comeBack();
      isLeft = false;
    });
    return () => {
      stopBlur?.();
      stopFocus?.();
    };
  }, [navigation]);
}
