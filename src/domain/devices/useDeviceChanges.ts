/** Tells a list when a device has got another name or plant, so that it loads itself anew. */
import {useEffect, useEffectEvent} from 'react';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {EVENT_UPDATE_PLANT_DEVICE} from '@/store/actionTypes';

export function useDeviceChanges(reload: () => void) {
  const hear = useEffectEvent(reload);
  useEffect(() => appEventEmitter.addListener(EVENT_UPDATE_PLANT_DEVICE, () => hear()), []);
}
