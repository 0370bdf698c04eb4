/*
 * Sends a new device name to the service and, if that succeeds, emits an app event for those who
 * show plant devices. It writes nothing to the store, so listeners have to update what they show.
 */
import type {DeviceRenameRequest} from '@/device/effects/deviceOperationEffects';
import {modifyPlantDeviceName} from '@/domain/devices/services/deviceService';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import type {Action} from '@/store/action';
import {EVENT_UPDATE_PLANT_DEVICE, REQUEST_EDIT_DEVICE} from '@/store/actionTypes';
import {call} from '@/store/effects/saga';

/** Renames a device without a loading overlay and without a callback. */
export function* requestEditDeviceInfo({payload}: Action<DeviceRenameRequest>) {
  const {status} = yield* call(modifyPlantDeviceName, payload);
  if (status) appEventEmitter.emit(EVENT_UPDATE_PLANT_DEVICE);
}

export const deviceRenameEffects = {[REQUEST_EDIT_DEVICE]: requestEditDeviceInfo};
