import type {NavigationAction} from '@react-navigation/native';
import {useEffect, useEffectEvent} from 'react';
import type {Navigation} from './rootStack';

/** Calls the handler when the screen closes, for example after a press on a back button, or a swipe. */
export function useOnLeave(navigation: Navigation, handler: (action: NavigationAction) => void) {
  const handleLeave = useEffectEvent(handler);
  useEffect(() => navigation.addListener('beforeRemove', ({data}) => handleLeave(data.action)), [navigation]);
}
