import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {
  EVENT_ACCOUNT_CHANGED,
  EVENT_UPDATE_PLANT_ALERT,
  EVENT_UPDATE_PLANT_DEVICE,
  EVENT_UPDATE_PLANT_LIST,
} from '@/store/actionTypes';

const reloadEvents = [EVENT_UPDATE_PLANT_LIST, EVENT_UPDATE_PLANT_DEVICE, EVENT_UPDATE_PLANT_ALERT];

/**
 * Reloads the lists of plants, devices and alerts whenever the user has changed between the personal view and an
 * organisation view. The home screen starts this, because the page on which the user selects the view may close before
 * the new view has loaded. Returns a function that stops it.
 */
export const reloadListsOnAccountViewChange = () =>
  appEventEmitter.addListener(EVENT_ACCOUNT_CHANGED, ({status}: {status: boolean}) => {
    if (status) reloadEvents.forEach(name => appEventEmitter.emit(name));
  });
