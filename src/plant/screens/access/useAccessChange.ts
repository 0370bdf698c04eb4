/** Tells a list of those who have the plant that somebody has got it, has lost it or has another role. */
import {useEffect, useEffectEvent} from 'react';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {EVENT_UPDATE_PLANT_AUTH} from '@/store/actionTypes';

export function useAccessChange(reload: () => void) {
  const renew = useEffectEvent(reload);
  useEffect(() => appEventEmitter.addListener(EVENT_UPDATE_PLANT_AUTH, () => renew()), []);
}
