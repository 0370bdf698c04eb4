import type {DeviceKind} from './devices';

type Model = {
  /** The kind of device as a number, which some records contain instead of its name. */
  type: number;
  model: string;
  hardware: string;
  firmware: string;
};

/** The model of each kind of device. The demonstration has only one for each. */
export const deviceModels: Record<DeviceKind, Model> = {
  COLLECTOR: {type: 18, model: 'VL-200', hardware: 'V1.2', firmware: '3.04.11'},
  INVERTER: {type: 1, model: 'VI-H', hardware: 'V2.0', firmware: '1.7.20'},
  METER: {type: 5, model: 'VM-3', hardware: 'V1.0', firmware: '1.02'},
  BATTERY: {type: 3, model: 'VB-48', hardware: 'V1.1', firmware: '2.15'},
};
