import {useEffect, useEffectEvent} from 'react';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {EVENT_UPDATE_PLANT_AUTH} from '@/store/actionTypes';

/** Calls `reload` after any change of the access to a plant, and when the user pulls down to refresh the page. */
export function useOnAccessChange(reload: () => void) {
  const reloadCard = useEffectEvent(reload);
  useEffect(() => appEventEmitter.addListener(EVENT_UPDATE_PLANT_AUTH, () => reloadCard()), []);
}
