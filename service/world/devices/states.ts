/** Whether devices and plants are online, and whether they have alerts. */
import type {Plant} from '../plants';
import type {Device} from './devices';
import {findIncidents, getAffectedDevices, type Incident, isLoggerOutage, isPlantOutage} from './incidents';

export const DeviceState = {inactivated: 0, normal: 1, alerting: 2, offline: 3} as const;

/** Returns the current incident at a plant, if there is one. */
const findCurrentIncident = (plant: Plant, now: number): Incident | undefined =>
  findIncidents(plant, now, now + 1)[0];

/** Returns the time of the last report up to `now`, in epoch seconds. Devices report every five minutes. */
export const floorToReportTime = (now: number) => Math.floor(now / 300) * 300;

/** Returns the state of a device, and when it last reported: 0 if it never has. */
export function getDeviceState(plant: Plant, device: Device, now: number) {
  if (!device.since) return {state: DeviceState.inactivated, time: 0};
  const incident = findCurrentIncident(plant, now);
  if (!incident || !getAffectedDevices(plant.devices, incident).includes(device)) {
    return {state: DeviceState.normal, time: floorToReportTime(now)};
  }
  return isLoggerOutage(incident)
    ? {state: DeviceState.offline, time: incident.from}
    : {state: DeviceState.alerting, time: floorToReportTime(now)};
}

/** Returns whether the devices of a plant are online, and whether they have alerts. */
export function getPlantStatus(plant: Plant, now: number) {
  if (!plant.devices.some(({since}) => since)) {
    return {networkStatus: 'NO_DEVICE', warningStatus: 'NORMAL', lastUpdateTime: 0};
  }
  const incident = findCurrentIncident(plant, now);
  const isAllOffline = incident && isPlantOutage(plant.devices, incident);
  return {
    networkStatus: isAllOffline
      ? 'ALL_OFFLINE'
      : incident && isLoggerOutage(incident)
        ? 'PARTIAL_OFFLINE'
        : 'NORMAL',
    warningStatus: incident && !isLoggerOutage(incident) ? 'ALERTING' : 'NORMAL',
    lastUpdateTime: isAllOffline ? incident.from : floorToReportTime(now),
  };
}
