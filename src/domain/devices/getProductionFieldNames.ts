import {checkDeviceTypeIsInverter, checkDeviceTypeIsMicroInverter} from '@/domain/devices/deviceTypes';
import type {RawDeviceType} from '@/store/records/deviceRecord';

type ProductionFieldNames = {
  power: string;
  /** The power of the solar panels, which is shown if the device reports no power. */
  panels?: string;
  energy: string;
};

const inverter: ProductionFieldNames = {power: 'APo_t1', panels: 'DPi_t1', energy: 'Etdy_ge1'};
const microInverter: ProductionFieldNames = {power: 'APo_t1', energy: 'Etdy_ge0'};

/**
 * Returns the names of the values that contain a device's power and its production of the day. Only inverters and
 * micro-inverters have them.
 */
export function getProductionFieldNames(kind: RawDeviceType): Partial<ProductionFieldNames> {
  if (checkDeviceTypeIsInverter(kind)) return inverter;
  return checkDeviceTypeIsMicroInverter(kind) ? microInverter : {};
}
