/** Whether devices report and are well, and what that says about their plant. */
import type {Plant} from '../plants';
import type {Device} from './devices';
import {isDark, isSilence, reachOf, troublesOf, type Trouble} from './troubles';

export const DeviceState = {inactivated: 0, normal: 1, alerting: 2, offline: 3} as const;

/** The trouble that a plant has at a moment. */
const troubleAt = (plant: Plant, now: number): Trouble | undefined => troublesOf(plant, now, now + 1)[0];

/** Devices report at the end of every five minutes. */
export const lastReport = (now: number) => Math.floor(now / 300) * 300;

/** The state of a device and when it last reported; 0 if it never has. */
export function stateOf(plant: Plant, device: Device, now: number) {
  if (!device.since) return {state: DeviceState.inactivated, time: 0};
  const trouble = troubleAt(plant, now);
  if (!trouble || !reachOf(plant.devices, trouble).includes(device)) {
    return {state: DeviceState.normal, time: lastReport(now)};
  }
  return isSilence(trouble)
    ? {state: DeviceState.offline, time: trouble.from}
    : {state: DeviceState.alerting, time: lastReport(now)};
}

/** How a plant stands in lists. */
export function plantStatus(plant: Plant, now: number) {
  if (!plant.devices.some(({since}) => since)) {
    return {networkStatus: 'NO_DEVICE', warningStatus: 'NORMAL', lastUpdateTime: 0};
  }
  const trouble = troubleAt(plant, now);
  const isAllOffline = trouble && isDark(plant.devices, trouble);
  return {
    networkStatus: isAllOffline
      ? 'ALL_OFFLINE'
      : trouble && isSilence(trouble)
        ? 'PARTIAL_OFFLINE'
        : 'NORMAL',
    warningStatus: trouble && !isSilence(trouble) ? 'ALERTING' : 'NORMAL',
    lastUpdateTime: isAllOffline ? trouble.from : lastReport(now),
  };
}
