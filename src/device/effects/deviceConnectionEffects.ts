/** Finds out what a device is connected to: the one that it reports through, or else all that report through it. */
import {dataOf} from '@/common/effects/answer';
import {getDeviceCommInfo} from '@/device/services/deviceService';
import type {Action} from '@/store/action';
import {REQUEST_DEVICE_COMM_INFO, UPDATE_DEVICE} from '@/store/actionTypes';
import type {DeviceCommRecord, DeviceId} from '@/store/deviceRecord';
import {call, put} from '@/store/effects/saga';

const alone = (device: DeviceCommRecord): DeviceCommRecord => ({...device, childList: []});

/** Three levels, each device followed by what hangs on it. */
const LEVELS = 3;

const branchesOf = ({childList}: DeviceCommRecord, levels = LEVELS): DeviceCommRecord[] =>
  levels === 0 ? [] : (childList ?? []).flatMap(child => [alone(child), ...branchesOf(child, levels - 1)]);

export function* requestDeviceCommInfo({payload: {deviceId}}: Action<{deviceId: DeviceId}>) {
  const nodes = dataOf(yield* call(getDeviceCommInfo, {deviceId}));
  const top = nodes?.[0];
  const isParent = top && String(top.deviceId) !== String(deviceId);
  yield* put({
    type: UPDATE_DEVICE,
    payload: {
      connectedDeviceId: deviceId,
      parentDevices: isParent ? alone(top) : null,
      childDevices: nodes ? {list: top && !isParent ? branchesOf(top) : []} : null,
    },
  });
}

export const deviceConnectionEffects = {[REQUEST_DEVICE_COMM_INFO]: requestDeviceCommInfo};
