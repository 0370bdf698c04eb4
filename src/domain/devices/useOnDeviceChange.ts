import {useEffect, useEffectEvent} from 'react';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {EVENT_UPDATE_PLANT_DEVICE} from '@/store/actionTypes';

/** Calls `reload` whenever a device has been added, removed, renamed or configured. */
export function useOnDeviceChange(reload: () => void) {
  const onChange = useEffectEvent(reload);
  useEffect(() => appEventEmitter.addListener(EVENT_UPDATE_PLANT_DEVICE, () => onChange()), []);
}
