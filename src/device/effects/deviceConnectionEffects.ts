import {getData, type ResultCallback} from '@/common/effects/results';
import {getDeviceCommInfo} from '@/domain/devices/services/deviceService';
import type {Action} from '@/store/action';
import {REQUEST_DEVICE_COMM_INFO, UPDATE_DEVICE} from '@/store/actionTypes';
import type {DeviceCommRecord, DeviceId} from '@/store/records/deviceRecord';
import {call, put} from '@/store/effects/saga';

const withoutChildren = (device: DeviceCommRecord): DeviceCommRecord => ({...device, childList: []});

const MAX_LEVELS = 3;

/** Returns the devices below a device as a flat list, in which each device is followed by its own children. */
const flattenChildren = ({childList}: DeviceCommRecord, levels = MAX_LEVELS): DeviceCommRecord[] =>
  levels === 0
    ? []
    : (childList ?? []).flatMap(child => [withoutChildren(child), ...flattenChildren(child, levels - 1)]);

/** `childDevices` is empty if the device has a parent. */
type Connections = {parentDevices: DeviceCommRecord | null; childDevices: DeviceCommRecord[]};

type ConnectionRequest = {deviceId: DeviceId; goNextCallback?: ResultCallback<Connections>};

/**
 * Loads the devices that a device is connected to: either the one through which it sends its data, or those that send
 * their data through it.
 */
export function* requestDeviceCommInfo({payload: {deviceId, goNextCallback}}: Action<ConnectionRequest>) {
  const tree = getData(yield* call(getDeviceCommInfo, {deviceId}));
  const root = tree?.[0];
  const isRootParent = root && String(root.deviceId) !== String(deviceId);
  const parentDevices = isRootParent ? withoutChildren(root) : null;
  const childDevices = root && !isRootParent ? flattenChildren(root) : [];
  yield* put({type: UPDATE_DEVICE, payload: {parentDevices, childDevices: {list: childDevices}}});
  goNextCallback?.(tree !== undefined, {parentDevices, childDevices});
}

export const deviceConnectionEffects = {[REQUEST_DEVICE_COMM_INFO]: requestDeviceCommInfo};
