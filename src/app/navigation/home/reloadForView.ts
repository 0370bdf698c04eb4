/**
 * Has the lists of plants, devices and alerts loaded anew when the user has changed the view. The home screen
 * sees to it, because the page of the choice may be closed before the new view is open.
 */
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {
  EVENT_ACCOUNT_CHANGED,
  EVENT_UPDATE_PLANT_ALERT,
  EVENT_UPDATE_PLANT_DEVICE,
  EVENT_UPDATE_PLANT_LIST,
} from '@/store/actionTypes';

const reloads = [EVENT_UPDATE_PLANT_LIST, EVENT_UPDATE_PLANT_DEVICE, EVENT_UPDATE_PLANT_ALERT];

/** Returns the end of it. */
export const reloadForView = () =>
  appEventEmitter.addListener(EVENT_ACCOUNT_CHANGED, ({status}: {status: boolean}) => {
    if (status) reloads.forEach(name => appEventEmitter.emit(name));
  });
