/** Under which names a device keeps what it gives and what it has made on a day. Others than inverters make nothing. */
import {checkDeviceTypeIsInverter, checkDeviceTypeIsMicroInverter} from '@/domain/devices/deviceKinds';
import type {DeviceKind} from '@/store/records/deviceRecord';

type OutputNames = {
  power: string;
  /** What the panels give. It stands in where the device reports no power. */
  panels?: string;
  energy: string;
};

const inverter: OutputNames = {power: 'APo_t1', panels: 'DPi_t1', energy: 'Etdy_ge1'};
const microInverter: OutputNames = {power: 'APo_t1', energy: 'Etdy_ge0'};

export function outputNamesOf(kind: DeviceKind): Partial<OutputNames> {
  if (checkDeviceTypeIsInverter(kind)) return inverter;
  return checkDeviceTypeIsMicroInverter(kind) ? microInverter : {};
}
