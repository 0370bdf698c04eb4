import {PermissionType} from '@/foundation/enums/permission';
import {createRouter, authenticate, type ServiceContext} from '../endpointHelpers';
import {parsePeriod} from '../period';
import {getVisiblePlant} from '../plantAccess';
import {getLastReportTime} from '../plantFilter';
import {toIsoDate, getStartOfDay} from '../world/energy/calendar';
import {hasDevicesForFlow, calculateFlowSamples, type FlowSample} from '../world/energy/flows';
import {calculateEnergies, type Energies} from '../world/energy/periods';
import {formatNumbers} from '../world/numbers';
import {getPlantLocation, type Plant} from '../world/plants';
import {getTemperature} from '../world/weather';

/** The charts of a plant: power during a day, and energy by day, month and year. */
export const plantHistoryRoutes = createRouter();

/**
 * Returns the value of a flow, or `undefined` if the plant lacks the device for it, such as a battery. Clients then
 * show no value instead of 0.
 */
const getIfAvailable = (
  plant: Plant,
  flow: Parameters<typeof hasDevicesForFlow>[1],
  value: number | undefined,
) => (hasDevicesForFlow(plant, flow) ? value : undefined);

function describeSample(plant: Plant, sample: FlowSample) {
  const {time, generation, use, grid, buy, charge, discharge, soc} = sample;
  return {
    dateTime: time,
    ...formatNumbers({
      generationPower: generation,
      usePower: getIfAvailable(plant, 'use', use),
      wirePower: grid - buy,
      gridPower: grid,
      buyPower: getIfAvailable(plant, 'buy', buy),
      batteryPower: getIfAvailable(plant, 'charge', discharge - charge),
      chargePower: getIfAvailable(plant, 'charge', charge),
      dischargePower: getIfAvailable(plant, 'discharge', discharge),
      batterySoc: getIfAvailable(plant, 'charge', soc),
    }),
  };
}

/** Describes the energies of a period and the performance ratio of the modules (`pr`) in per cent. */
function describeEnergies(plant: Plant, energies: Energies | undefined) {
  const {capacity} = getPlantLocation(plant);
  const possible = energies && capacity * energies.irradiation;
  const ratio = energies && possible ? (100 * energies.generation) / possible : undefined;
  return {
    generationValue: energies?.generation,
    fullPowerHours: energies && capacity ? energies.generation / capacity : undefined,
    useValue: getIfAvailable(plant, 'use', energies?.use),
    gridValue: energies?.grid,
    buyValue: getIfAvailable(plant, 'buy', energies?.buy),
    chargeValue: getIfAvailable(plant, 'charge', energies?.charge),
    dischargeValue: getIfAvailable(plant, 'discharge', energies?.discharge),
    irradiate: energies?.irradiation,
    theoreticalGeneration: possible,
    pr: ratio,
  };
}

/** Share of the power that modules lose with each degree above 25 °C. */
const powerLossPerDegree = 0.004;

/** Returns the performance ratio that the modules would have had at 25 °C on that day. */
function getTemperatureCorrectedRatio(plant: Plant, day: number, ratio: number | undefined) {
  const {position, zone} = getPlantLocation(plant);
  if (ratio === undefined) return undefined;
  const noon = getStartOfDay(zone, day) + 13 * 3600;
  // In the sun, modules are about 20 °C warmer than the air.
  return ratio * (1 + powerLossPerDegree * (getTemperature(position, zone, noon) + 20 - 25));
}

function getPlantForCharts(c: ServiceContext): Plant {
  authenticate(c, PermissionType.GLOBAL_PLANT_DETAIL);
  return getVisiblePlant(c, c.req.param('id') ?? '');
}

/** Describes the totals of a whole period. */
function describeStatistics(plant: Plant, boundaries: number[], now: number) {
  const [begin = 0] = boundaries;
  const energies = calculateEnergies(plant, begin, boundaries.at(-1) ?? begin, now);
  const {fullPowerHours, ...sums} = describeEnergies(plant, energies);
  const cpr = boundaries.length === 2 ? getTemperatureCorrectedRatio(plant, begin, sums.pr) : undefined;
  return {
    acceptDay: toIsoDate(begin).replace(/-/g, ''),
    ...formatNumbers({...sums, fullPowerHoursDay: fullPowerHours, cpr}),
  };
}

for (const path of ['/power/:id{\\d+}/record', '/batteryPower/:id{\\d+}/stats/daily']) {
  plantHistoryRoutes.get(`/maintain-s/history${path}`, c => {
    const plant = getPlantForCharts(c);
    const now = getLastReportTime(c);
    const {boundaries} = parsePeriod(c);
    const samples = calculateFlowSamples(plant, boundaries[0] ?? 0, now);
    return c.json({
      statistics: describeStatistics(plant, boundaries, now),
      records: samples.map(one => describeSample(plant, one)),
    });
  });
}

plantHistoryRoutes.get(
  '/maintain-s/history/:kind{power|batteryPower}/:id{\\d+}/stats/:period{month|year|total}',
  c => {
    const plant = getPlantForCharts(c);
    const now = getLastReportTime(c);
    const {boundaries, getPartDate} = parsePeriod(c);
    const records = boundaries.slice(0, -1).flatMap((begin, index) => {
      const end = boundaries[index + 1] ?? begin;
      const energies = calculateEnergies(plant, begin, end, now);
      // The plant has reported nothing in this part of the period.
      if (!energies) return [];
      const values = describeEnergies(plant, energies);
      const cpr = end - begin === 1 ? getTemperatureCorrectedRatio(plant, begin, values.pr) : undefined;
      return [{...getPartDate(begin), ...formatNumbers({...values, cpr}, index % 5 === 4)}];
    });
    return c.json({statistics: describeStatistics(plant, boundaries, now), records});
  },
);

const getPercentage = (part: number, whole: number) => (whole > 0 ? (100 * part) / whole : 0);

/** Returns how the produced energy was used (`gv…`), and where the consumed energy came from (`uv…`). */
plantHistoryRoutes.get('/maintain-s/history/power/analysis/:id{\\d+}/:period{day|month|year|total}', c => {
  const plant = getPlantForCharts(c);
  const {boundaries} = parsePeriod(c);
  const energies = calculateEnergies(plant, boundaries[0] ?? 0, boundaries.at(-1) ?? 0, getLastReportTime(c));
  if (!energies || !hasDevicesForFlow(plant, 'use')) {
    const missing = ['useValue', 'buyValue', 'chargeValue', 'dischargeValue'];
    return c.json({
      analysisResult: 0,
      noResultValueList: energies ? missing : ['genValue', 'gridValue', ...missing],
      ...formatNumbers({genValue: energies?.generation}),
    });
  }

  const {generation, use, grid, buy, charge, discharge} = energies;
  const parts = {
    gvForUse: generation - grid - charge,
    gvForGrid: grid,
    gvForCharge: charge,
    uvFromGen: use - buy - discharge,
    uvFromBuy: buy,
    uvFromDischarge: discharge,
  };
  const ratios = Object.entries(parts).map(([name, value]) => [
    `${name}Ratio`,
    getPercentage(value, name.startsWith('gv') ? generation : use),
  ]);
  return c.json({
    analysisResult: 1,
    noResultValueList: [],
    ...formatNumbers({genValue: generation, useValue: use, ...parts, ...Object.fromEntries(ratios)}),
  });
});
