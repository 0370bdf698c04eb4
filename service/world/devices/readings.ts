/** The values that devices measure every five minutes. */
import type {ParameterName} from '../texts';
import {getLocalDayNumber, getStartOfDay} from '../energy/calendar';
import {calculateFlowSamples, type FlowSample, kilowattHoursPerWatt, secondsPerSample} from '../energy/flows';
import {getProductionMeter} from '../energy/production';
import {getPlantLocation, type Plant} from '../plants';
import type {Device, DeviceKind} from './devices';
import {findIncidents, getAffectedDevices} from './incidents';

export type Reading = FlowSample & {
  /** Power of the inverter in W. This value and the next two are 0 for other devices. */
  power: number;
  /** Energy that the inverter has produced on this day and in total, in kWh. */
  dailyProduction: number;
  totalProduction: number;
  /** Energies of the plant on this day up to this time, in kWh. */
  day: {buy: number; grid: number; charge: number; discharge: number};
};

export type MeasuredParameter = {
  /** The key of the parameter in requests and responses, such as `APo_t1`. */
  storageName: string;
  parameter: ParameterName;
  /** The string or phase to which the value belongs, such as `PV1`. */
  part?: string;
  category: 'electric' | 'energy' | 'state';
  unit: string;
  value: (reading: Reading, device: Device) => number;
};

type Row = [
  MeasuredParameter['storageName'],
  ParameterName,
  MeasuredParameter['category'],
  MeasuredParameter['unit'],
  MeasuredParameter['value'],
  MeasuredParameter['part']?,
];

/** Whether an inverter measures its output power. Some do not. */
const hasOutputPower = ({id}: Device) => id % 7 !== 0;
const efficiency = 0.97;

const getLoad = ({power}: Reading, {size}: Device) => Math.min(1, power / 1000 / (size || 1));
const getStringVoltage = (reading: Reading, device: Device, string: number) =>
  reading.power > 0 ? 560 + 12 * string - 70 * getLoad(reading, device) : 0;
const getStringPower = ({power}: Reading, string: number) =>
  (power / efficiency) * (string === 1 ? 0.54 : 0.46);

/** Returns a small variation from -1 to 1, because voltage and frequency of the grid are never constant. */
const getGridVariation = ({time}: Reading, phase: number) => Math.sin(time / 4700 + phase * 2);

const strings = [1, 2].flatMap((string): Row[] => {
  const voltage: MeasuredParameter['value'] = (r, device) => getStringVoltage(r, device, string);
  const current: MeasuredParameter['value'] = (r, device) =>
    r.power > 0 ? getStringPower(r, string) / voltage(r, device) : 0;
  return [
    [`DV${string}`, 'dcVoltage', 'electric', 'V', voltage, `PV${string}`],
    [`DC${string}`, 'dcCurrent', 'electric', 'A', current, `PV${string}`],
    [`DP${string}`, 'dcPower', 'electric', 'W', r => getStringPower(r, string), `PV${string}`],
  ];
});

const phases = ['R', 'S', 'T'].flatMap((phase, index): Row[] => [
  [`AV${index + 1}`, 'acVoltage', 'electric', 'V', r => 231 + 3 * getGridVariation(r, index), phase],
  [
    `AC${index + 1}`,
    'acCurrent',
    'electric',
    'A',
    r => r.power / 3 / (231 + 3 * getGridVariation(r, index)),
    phase,
  ],
  [`A_Fo${index + 1}`, 'acFrequency', 'electric', 'Hz', r => 50 + 0.02 * getGridVariation(r, 7), phase],
]);

// prettier-ignore
const table: Record<DeviceKind, Row[]> = {
  INVERTER: [
    ...strings,
    ...phases,
    ['APo_t1', 'outputPower', 'electric', 'W', (r, device) => (hasOutputPower(device) ? r.power : 0)],
    ['DPi_t1', 'inputPower', 'electric', 'W', r => r.power / efficiency],
    ['Etdy_ge1', 'dailyProduction', 'energy', 'kWh', r => r.dailyProduction],
    ['Et_ge0', 'totalProduction', 'energy', 'kWh', r => r.totalProduction],
    ['INV_T0', 'inverterTemperature', 'state', '℃', (r, device) => 18 + 38 * getLoad(r, device)],
  ],
  BATTERY: [
    ['B_left_cap1', 'stateOfCharge', 'electric', '%', r => r.soc],
    ['B_P1', 'batteryPower', 'electric', 'W', r => r.discharge - r.charge],
    ['B_V1', 'batteryVoltage', 'electric', 'V', r => 48 + 0.06 * r.soc],
    ['Etdy_cg1', 'dailyCharge', 'energy', 'kWh', r => r.day.charge],
    ['Etdy_dcg1', 'dailyDischarge', 'energy', 'kWh', r => r.day.discharge],
    ['B_T1', 'batteryTemperature', 'state', '℃', r => 21 + (r.charge + r.discharge) / 900],
  ],
  METER: [
    ['PG_Pt1', 'gridPower', 'electric', 'W', r => r.grid - r.buy],
    ['PG_V1', 'gridVoltage', 'electric', 'V', r => 231 + 3 * getGridVariation(r, 0)],
    ['PG_F1', 'gridFrequency', 'electric', 'Hz', r => 50 + 0.02 * getGridVariation(r, 7)],
    ['E_S_D', 'dailyFeedIn', 'energy', 'kWh', r => r.day.grid],
    ['E_B_D', 'dailyPurchase', 'energy', 'kWh', r => r.day.buy],
  ],
  COLLECTOR: [
    ['SIGNAL', 'signal', 'state', '%', (r, device) => getSignalStrength(device) + 3 * getGridVariation(r, 0)],
  ],
};

/** Returns the signal strength of a data logger in per cent. Some have a weak signal. */
export const getSignalStrength = ({id}: Device) => (id % 9 === 0 ? 12 : 45 + (id % 50));

export const getMeasuredParameters = (kind: DeviceKind): MeasuredParameter[] =>
  table[kind].map(([storageName, parameter, category, unit, value, part]) => ({
    storageName,
    parameter,
    part,
    category,
    unit,
    value,
  }));

/** Returns the readings of a device on a day up to `now`, without times in which it was offline. */
export function calculateReadings(plant: Plant, device: Device, day: number, now: number): Reading[] {
  if (!device.since) return [];
  const start = getStartOfDay(getPlantLocation(plant).zone, day);
  const end = getStartOfDay(getPlantLocation(plant).zone, day + 1);
  const silent = findIncidents(plant, start, end).filter(
    incident =>
      incident.fault.kind === 'COLLECTOR' && getAffectedDevices(plant.devices, incident).includes(device),
  );
  const meter = device.kind === 'INVERTER' ? getProductionMeter(plant, end, device) : () => 0;
  const atStart = meter(start);
  const sums = {buy: 0, grid: 0, charge: 0, discharge: 0};

  return calculateFlowSamples(plant, day, now)
    .map(sample => {
      for (const flow of Object.keys(sums) as (keyof typeof sums)[])
        sums[flow] += sample[flow] * kilowattHoursPerWatt;
      const totalProduction = meter(sample.time + secondsPerSample);
      const power = (totalProduction - meter(sample.time)) / kilowattHoursPerWatt;
      return {...sample, power, dailyProduction: totalProduction - atStart, totalProduction, day: {...sums}};
    })
    .filter(({time}) => !silent.some(({from, to}) => time >= from && time < to));
}

/** Returns the reading that a device sent with its last report, at `reportTime`. */
export const getLastReading = (plant: Plant, device: Device, reportTime: number): Reading | undefined =>
  calculateReadings(
    plant,
    device,
    getLocalDayNumber(getPlantLocation(plant).zone, reportTime - 1),
    reportTime,
  ).at(-1);
