/*
 * Sends a device's type and serial number to the device library and reports the outcome to a
 * callback. The handler takes the sending function as a parameter; the one registered here uses
 * `addDeviceToLibrary` and is wrapped by `saving` with the serial number as its key.
 */
import {addDeviceToLibrary} from '@/domain/devices/services/deviceService';
import {DeviceType} from '@/foundation/enums';
import type {Action} from '@/store/action';
import {REQUEST_ADD_DEVICE_TO_LIBRARY} from '@/store/actionTypes';
import {saving} from '@/store/effects/bindings';
import {withLoading} from '@/store/effects/loading';
import {call} from '@/store/effects/saga';

export type Done = {isSuc: boolean};

type LibraryChange = {deviceType?: string; deviceSn: string; callback: (answer: Done) => void};

/** Creates the handler that adds a device to the organisation's device library, or removes it. */
export const libraryChange = (send: typeof addDeviceToLibrary) =>
  function* ({payload}: Action<LibraryChange>) {
    const {deviceType = DeviceType.COLLECTOR.key, deviceSn, callback} = payload;
    const {status} = yield* withLoading(true, () => call(send, {deviceType, deviceSn}));
    // A missing status counts as failure too, so `isSuc` is a boolean either way.
    callback({isSuc: status === true});
  };

export const requestAddDeviceToLibrary = libraryChange(addDeviceToLibrary);

export const libraryEffects = {
  [REQUEST_ADD_DEVICE_TO_LIBRARY]: saving(requestAddDeviceToLibrary, ({deviceSn}) => deviceSn),
};
