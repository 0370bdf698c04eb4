/** Energy meters for plants and inverters, calculated from the sunshine at their location. */
import {filterDevicesByKind, type Device} from '../devices/devices';
import {getAffectedDevices, findIncidents} from '../devices/incidents';
import {getPlantLocation, type Plant} from '../plants';
import {secondsPerDay} from '../sun';
import {seededRandom} from '../weather';
import {getSunshineMeter, type SunshineMeter} from './sunshine';

/**
 * A period in which modules produce, with their capacity in kWp. An incident that stops modules is a period with a
 * negative capacity. `atFrom` and `atTo` are readings of the sunshine meter.
 */
type Span = {size: number; from: number; to: number; atFrom: number; atTo: number};

type Meter = {sunshine: SunshineMeter; reachesUntil: number; spans: Span[]};

/** Returns the share of the possible energy that a plant really produces. Its modules are old or dusty. */
const getPerformanceRatio = (plantId: number) => 0.78 + 0.08 * seededRandom(`performance ${plantId}`);

function createMeter(plant: Plant, inverters: Device[], sunshine: SunshineMeter, until: number): Meter {
  const reachesUntil = until + 30 * secondsPerDay;
  const spans: Span[] = [];
  const add = (size: number, from: number, to: number) => {
    const same = spans.find(span => span.from === from && span.to === to);
    if (same) same.size += size;
    else spans.push({size, from, to, atFrom: sunshine(from), atTo: sunshine(Math.min(to, reachesUntil))});
  };

  const working = inverters.filter(({since}) => since);
  for (const {size, since = 0} of working) add(size, since, Infinity);
  const begin = Math.min(...working.map(({since = 0}) => since));
  if (working.length) {
    for (const incident of findIncidents(plant, begin, reachesUntil)) {
      if (!incident.fault.loss) continue;
      for (const device of getAffectedDevices(plant.devices, incident)) {
        if (working.includes(device)) add(-device.size * incident.fault.loss, incident.from, incident.to);
      }
    }
  }
  return {sunshine, reachesUntil, spans};
}

/**
 * Cached energy meters, by the device list of a plant and then by inverter. The key `undefined` is for the whole plant.
 * When the devices of a plant change, the plant gets a new list, and so new meters.
 */
const meters = new WeakMap<Device[], Map<Device | undefined, Meter>>();

function findMeter(plant: Plant, inverter: Device | undefined, moment: number): Meter {
  let ofPlant = meters.get(plant.devices);
  if (!ofPlant) meters.set(plant.devices, (ofPlant = new Map()));
  const sunshine = getSunshineMeter(getPlantLocation(plant).position);
  let meter = ofPlant.get(inverter);
  if (!meter || meter.sunshine !== sunshine || meter.reachesUntil < moment) {
    const inverters = inverter ? [inverter] : filterDevicesByKind(plant.devices, 'INVERTER');
    ofPlant.set(inverter, (meter = createMeter(plant, inverters, sunshine, moment)));
  }
  return meter;
}

/**
 * Returns a function that reads the energy meter of a plant, or of one of its inverters, in kWh. `last` is the latest
 * time at which the function can read the meter.
 */
export function getProductionMeter(
  plant: Plant,
  last: number,
  inverter?: Device,
): (moment: number) => number {
  const {spans, sunshine} = findMeter(plant, inverter, last);
  const ratio = getPerformanceRatio(plant.id);
  return moment => {
    const now = sunshine(moment);
    let total = 0;
    for (const {size, from, to, atFrom, atTo} of spans) {
      if (moment > from) total += size * ((moment < to ? now : atTo) - atFrom);
    }
    return total * ratio;
  };
}
