/** Does something when the user leaves a screen, whether by the header, the phone's back button or a swipe. */
import type {NavigationAction} from '@react-navigation/native';
import {useEffect, useEffectEvent} from 'react';
import type {Navigation} from './rootStack';

export function useLeaving(navigation: Navigation, handler: (action: NavigationAction) => void) {
  const leave = useEffectEvent(handler);
  useEffect(() => navigation.addListener('beforeRemove', ({data}) => leave(data.action)), [navigation]);
}
