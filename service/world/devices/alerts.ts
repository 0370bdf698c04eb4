import type {Plant} from '../plants';
import {getPlantIdOfDevice, type Device} from './devices';
import {isLoggerOutage, findIncidents, type Fault, type Incident} from './incidents';

/** An alert that a fault has raised. If a fault affects several devices, there is one alert for each. */
export type Alert = {
  /** The id of the device, followed by three digits. */
  id: number;
  plant: Plant;
  device: Device;
  fault: Fault;
  from: number;
  /** Missing while the fault still lasts. */
  to?: number;
};

const alertsPerDevice = 1000;

export const alertRetentionSeconds = 365 * 86_400;

const createAlerts = (plant: Plant, {number, devices, fault, from, to}: Incident, now: number): Alert[] =>
  devices.map(device => ({
    id: device.id * alertsPerDevice + (number % alertsPerDevice),
    plant,
    device,
    fault,
    from,
    to: to <= now ? to : undefined,
  }));

/** Returns the alerts of a plant that were active at any time between `from` and `now`, with their status at `now`. */
export const findAlerts = (plant: Plant, from: number, now: number): Alert[] =>
  findIncidents(plant, from, now)
    .filter(incident => !isLoggerOutage(incident))
    .flatMap(incident => createAlerts(plant, incident, now));

/** Returns the plant id, which is part of the alert id. */
export const getPlantIdOfAlert = (alertId: number) =>
  getPlantIdOfDevice(Math.floor(alertId / alertsPerDevice));
