import type {NavigationAction} from '@react-navigation/native';
import {useEffect, useEffectEvent} from 'react';
import type {Navigation} from './rootStack';

/** Calls the handler when the screen closes, for example by its back button, that of the phone, or a swipe. */
export function useOnLeave(navigation: Navigation, handler: (action: NavigationAction) => void) {
  const handleLeave = useEffectEvent(handler);
  useEffect(() => navigation.addListener('beforeRemove', ({data}) => handleLeave(data.action)), [navigation]);
}
