/** The states of devices, and of plants as a result. */
import type {Plant} from '../plants';
import type {Device} from './devices';
import {isDark, isSilence, reachOf, troublesOf, type Trouble} from './troubles';

export const DeviceState = {inactivated: 0, normal: 1, alerting: 2, offline: 3} as const;

/** Returns the current incident at a plant, if there is one. */
const findCurrentIncident = (plant: Plant, now: number): Trouble | undefined =>
  troublesOf(plant, now, now + 1)[0];

/** Returns the time of the last report up to `now`, in epoch seconds. Devices report every five minutes. */
export const lastReport = (now: number) => Math.floor(now / 300) * 300;

/** Returns the state of a device, and when it last reported: 0 if it never has. */
export function stateOf(plant: Plant, device: Device, now: number) {
  if (!device.since) return {state: DeviceState.inactivated, time: 0};
  const incident = findCurrentIncident(plant, now);
  if (!incident || !reachOf(plant.devices, incident).includes(device)) {
    return {state: DeviceState.normal, time: lastReport(now)};
  }
  return isSilence(incident)
    ? {state: DeviceState.offline, time: incident.from}
    : {state: DeviceState.alerting, time: lastReport(now)};
}

/** Returns whether the devices of a plant are online, and whether they have alerts. */
export function plantStatus(plant: Plant, now: number) {
  if (!plant.devices.some(({since}) => since)) {
    return {networkStatus: 'NO_DEVICE', warningStatus: 'NORMAL', lastUpdateTime: 0};
  }
  const incident = findCurrentIncident(plant, now);
  const isAllOffline = incident && isDark(plant.devices, incident);
  return {
    networkStatus: isAllOffline
      ? 'ALL_OFFLINE'
      : incident && isSilence(incident)
        ? 'PARTIAL_OFFLINE'
        : 'NORMAL',
    warningStatus: incident && !isSilence(incident) ? 'ALERTING' : 'NORMAL',
    lastUpdateTime: isAllOffline ? incident.from : lastReport(now),
  };
}
