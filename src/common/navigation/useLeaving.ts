/** Does something when the user leaves a screen, whether by the header, the phone's back button or a swipe. */
import {useEffect, useEffectEvent} from 'react';
import type {ScreenProps} from './rootStack';

export function useLeaving(navigation: ScreenProps['navigation'], handler: () => void) {
  const leave = useEffectEvent(handler);
  useEffect(() => navigation.addListener('beforeRemove', () => leave()), [navigation]);
}
