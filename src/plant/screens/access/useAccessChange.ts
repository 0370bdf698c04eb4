/** Tells a card of the page that somebody has got the plant, has lost it or has another role, or that all is asked anew. */
import {useEffect, useEffectEvent} from 'react';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {EVENT_UPDATE_PLANT_AUTH} from '@/store/actionTypes';

export function useAccessChange(reload: () => void) {
  const renew = useEffectEvent(reload);
  useEffect(() => appEventEmitter.addListener(EVENT_UPDATE_PLANT_AUTH, () => renew()), []);
}
