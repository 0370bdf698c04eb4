/** Finds out what a device is connected to: the one that it reports through, or else all that report through it. */
import {dataOf, type GoNext} from '@/common/effects/answer';
import {getDeviceCommInfo} from '@/domain/devices/services/deviceService';
import type {Action} from '@/store/action';
import {REQUEST_DEVICE_COMM_INFO, UPDATE_DEVICE} from '@/store/actionTypes';
import type {DeviceCommRecord, DeviceId} from '@/store/records/deviceRecord';
import {call, put} from '@/store/effects/saga';

const alone = (device: DeviceCommRecord): DeviceCommRecord => ({...device, childList: []});

/** Three levels, each device followed by what hangs on it. */
const LEVELS = 3;

const branchesOf = ({childList}: DeviceCommRecord, levels = LEVELS): DeviceCommRecord[] =>
  levels === 0 ? [] : (childList ?? []).flatMap(child => [alone(child), ...branchesOf(child, levels - 1)]);

/** A device has either a parent or devices below it, or neither. */
type Connections = {parentDevices: DeviceCommRecord | null; childDevices: DeviceCommRecord[]};

type ConnectionRequest = {deviceId: DeviceId; goNextCallback?: GoNext<Connections>};

export function* requestDeviceCommInfo({payload: {deviceId, goNextCallback}}: Action<ConnectionRequest>) {
  const nodes = dataOf(yield* call(getDeviceCommInfo, {deviceId}));
  const top = nodes?.[0];
  const isParent = top && String(top.deviceId) !== String(deviceId);
  const parentDevices = isParent ? alone(top) : null;
  const childDevices = top && !isParent ? branchesOf(top) : [];
  yield* put({type: UPDATE_DEVICE, payload: {parentDevices, childDevices: {list: childDevices}}});
  goNextCallback?.(nodes !== undefined, {parentDevices, childDevices});
}

export const deviceConnectionEffects = {[REQUEST_DEVICE_COMM_INFO]: requestDeviceCommInfo};
