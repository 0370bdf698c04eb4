/** Does something when the user leaves a screen, whether by the header, the phone's back button or a swipe. */
import {useEffect, useEffectEvent} from 'react';
import type {Navigation} from './rootStack';

export function useLeaving(navigation: Navigation, handler: () => void) {
  const leave = useEffectEvent(handler);
  useEffect(() => navigation.addListener('beforeRemove', () => leave()), [navigation]);
}
