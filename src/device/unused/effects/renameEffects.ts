/** Renames a device for somebody who does not wait. */
import type {NewName} from '@/device/effects/deviceOperationEffects';
import {modifyPlantDeviceName} from '@/domain/devices/services/deviceService';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import type {Action} from '@/store/action';
import {EVENT_UPDATE_PLANT_DEVICE, REQUEST_EDIT_DEVICE} from '@/store/actionTypes';
import {call} from '@/store/effects/saga';

/**
 * The payload goes to the service as it is. The event follows only a successful answer and carries
 * no data, so a listener cannot tell from it which device has changed.
 */
export function* requestEditDeviceInfo({payload}: Action<NewName>) {
  const {status} = yield* call(modifyPlantDeviceName, payload);
  if (status) appEventEmitter.emit(EVENT_UPDATE_PLANT_DEVICE);
}

export const renameEffects = {[REQUEST_EDIT_DEVICE]: requestEditDeviceInfo};
