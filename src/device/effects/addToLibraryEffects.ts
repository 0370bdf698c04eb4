/*
 * Sends a library request for one device under the loading overlay and hands the outcome to the
 * callback in the payload; nothing is written to the store.
 */
import {addDeviceToLibrary} from '@/domain/devices/services/deviceService';
import {DeviceType} from '@/foundation/enums';
import type {Action} from '@/store/action';
import {REQUEST_ADD_DEVICE_TO_LIBRARY} from '@/store/actionTypes';
import {oneAtATime} from '@/store/effects/bindings';
import {call} from '@/store/effects/saga';
import {withLoadingOverlay} from '@/store/effects/withLoadingOverlay';

export type LibraryChangeResult = {isSuc: boolean};

type LibraryChange = {deviceType?: string; deviceSn: string; callback: (answer: LibraryChangeResult) => void};

/** Creates the handler that adds a device to the organisation's device library, or removes it. */
export const createLibraryChangeHandler = (send: typeof addDeviceToLibrary) =>
  function* ({payload}: Action<LibraryChange>) {
    // Only an undefined type is replaced by the collector type; any other value is sent as it is.
    const {deviceType = DeviceType.COLLECTOR.key, deviceSn, callback} = payload;
    const {status} = yield* withLoadingOverlay(true, () => call(send, {deviceType, deviceSn}));
    // The strict comparison turns a missing status into false, so the callback gets a real
    // boolean.
    callback({isSuc: status === true});
  };

export const requestAddDeviceToLibrary = createLibraryChangeHandler(addDeviceToLibrary);

export const addToLibraryEffects = {
  [REQUEST_ADD_DEVICE_TO_LIBRARY]: oneAtATime(requestAddDeviceToLibrary, ({deviceSn}) => deviceSn),
};
