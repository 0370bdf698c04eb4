/** Alerts: each device that a fault concerns raises one. */
import type {Plant} from '../plants';
import {plantIdOf, type Device} from './devices';
import {isSilence, troublesOf, type Fault, type Trouble} from './troubles';

export type Alert = {
  /** The id of the device, followed by three digits. */
  id: number;
  plant: Plant;
  device: Device;
  fault: Fault;
  from: number;
  /** None while it goes on. */
  to?: number;
};

const alertsPerDevice = 1000;

/** How long alerts are kept. */
export const keptSeconds = 365 * 86_400;

const raise = (plant: Plant, {number, devices, fault, from, to}: Trouble, now: number): Alert[] =>
  devices.map(device => ({
    id: device.id * alertsPerDevice + (number % alertsPerDevice),
    plant,
    device,
    fault,
    from,
    to: to <= now ? to : undefined,
  }));

/** The alerts of a plant between two moments, as they stand at the later one. */
export const alertsOf = (plant: Plant, from: number, now: number): Alert[] =>
  troublesOf(plant, from, now)
    .filter(trouble => !isSilence(trouble))
    .flatMap(trouble => raise(plant, trouble, now));

/** The plant that an alert belongs to. */
export const plantIdOfAlert = (alertId: number) => plantIdOf(Math.floor(alertId / alertsPerDevice));
