import type {Plant} from '../plants';
import {plantIdOf, type Device} from './devices';
import {isSilence, troublesOf, type Fault, type Trouble} from './troubles';

/** An alert that a fault has raised. If a fault affects several devices, there is one alert for each. */
export type Alert = {
  /** The id of the device, followed by three digits. */
  id: number;
  plant: Plant;
  device: Device;
  fault: Fault;
  from: number;
  /** Missing while the fault lasts. */
  to?: number;
};

const alertsPerDevice = 1000;

export const keptSeconds = 365 * 86_400;

const createAlerts = (plant: Plant, {number, devices, fault, from, to}: Trouble, now: number): Alert[] =>
  devices.map(device => ({
    id: device.id * alertsPerDevice + (number % alertsPerDevice),
    plant,
    device,
    fault,
    from,
    to: to <= now ? to : undefined,
  }));

/**
 * Returns the alerts of a plant that were active between two times. Their state is that of the second time, `now`.
 */
export const alertsOf = (plant: Plant, from: number, now: number): Alert[] =>
  troublesOf(plant, from, now)
    .filter(incident => !isSilence(incident))
    .flatMap(incident => createAlerts(plant, incident, now));

/** Returns the plant id, which is part of the alert id. */
export const plantIdOfAlert = (alertId: number) => plantIdOf(Math.floor(alertId / alertsPerDevice));
