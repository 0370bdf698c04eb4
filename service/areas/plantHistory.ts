/** The charts of a plant: what flowed through it on a day, and what that came to in months and years. */
import {PermissionType} from '@/foundation/enums/permission';
import {periodOf} from '../period';
import {visiblePlant} from '../plantAccess';
import {reportedUntil} from '../plantFilter';
import {routes, signedIn, type ServiceContext} from '../routes';
import {isoDate, startOfDay} from '../world/energy/calendar';
import {hasFlow, momentsOf, type Moment} from '../world/energy/flows';
import {energiesOf, type Energies} from '../world/energy/periods';
import {asWritten} from '../world/numbers';
import {placeOf, type Plant} from '../world/plants';
import {temperature} from '../world/sky';

export const plantHistoryRoutes = routes();

/** Flows that a plant has no devices for are unknown, which is not the same as none. */
const known = (plant: Plant, flow: Parameters<typeof hasFlow>[1], value: number | undefined) =>
  hasFlow(plant, flow) ? value : undefined;

function describeMoment(plant: Plant, moment: Moment) {
  const {time, generation, use, grid, buy, charge, discharge, soc} = moment;
  return {
    dateTime: time,
    ...asWritten({
      generationPower: generation,
      usePower: known(plant, 'use', use),
      wirePower: grid - buy,
      gridPower: grid,
      buyPower: known(plant, 'buy', buy),
      batteryPower: known(plant, 'charge', discharge - charge),
      chargePower: known(plant, 'charge', charge),
      dischargePower: known(plant, 'discharge', discharge),
      batterySoc: known(plant, 'charge', soc),
    }),
  };
}

/** The energies of a period and how well the modules did in it. Ratios are per cent. */
function describeEnergies(plant: Plant, energies: Energies | undefined) {
  const {capacity} = placeOf(plant);
  const possible = energies && capacity * energies.irradiation;
  const ratio = energies && possible ? (100 * energies.generation) / possible : undefined;
  return {
    generationValue: energies?.generation,
    fullPowerHours: energies && capacity ? energies.generation / capacity : undefined,
    useValue: known(plant, 'use', energies?.use),
    gridValue: energies?.grid,
    buyValue: known(plant, 'buy', energies?.buy),
    chargeValue: known(plant, 'charge', energies?.charge),
    dischargeValue: known(plant, 'discharge', energies?.discharge),
    irradiate: energies?.irradiation,
    theoreticalGeneration: possible,
    pr: ratio,
  };
}

/** Modules lose so much of their power with each degree above 25. */
const lossPerDegree = 0.004;

/** The ratio of a day as it would have been at 25 degrees. */
function correctedRatio(plant: Plant, day: number, ratio: number | undefined) {
  const {position, zone} = placeOf(plant);
  if (ratio === undefined) return undefined;
  const noon = startOfDay(zone, day) + 13 * 3600;
  // In the sun modules are some twenty degrees warmer than the air.
  return ratio * (1 + lossPerDegree * (temperature(position, zone, noon) + 20 - 25));
}

function plantOfChart(c: ServiceContext): Plant {
  signedIn(c, PermissionType.GLOBAL_PLANT_DETAIL);
  return visiblePlant(c, c.req.param('id') ?? '');
}

/** What a period came to as a whole. */
function describeStatistics(plant: Plant, begins: number[], now: number) {
  const [begin = 0] = begins;
  const energies = energiesOf(plant, begin, begins.at(-1) ?? begin, now);
  const {fullPowerHours, ...sums} = describeEnergies(plant, energies);
  const cpr = begins.length === 2 ? correctedRatio(plant, begin, sums.pr) : undefined;
  return {
    acceptDay: isoDate(begin).replace(/-/g, ''),
    ...asWritten({...sums, fullPowerHoursDay: fullPowerHours, cpr}),
  };
}

for (const path of ['/power/:id{\\d+}/record', '/batteryPower/:id{\\d+}/stats/daily']) {
  plantHistoryRoutes.get(`/maintain-s/history${path}`, c => {
    const plant = plantOfChart(c);
    const now = reportedUntil(c);
    const {begins} = periodOf(c);
    const moments = momentsOf(plant, begins[0] ?? 0, now);
    return c.json({
      statistics: describeStatistics(plant, begins, now),
      records: moments.map(one => describeMoment(plant, one)),
    });
  });
}

plantHistoryRoutes.get(
  '/maintain-s/history/:kind{power|batteryPower}/:id{\\d+}/stats/:period{month|year|total}',
  c => {
    const plant = plantOfChart(c);
    const now = reportedUntil(c);
    const {begins, nameOf} = periodOf(c);
    const records = begins.slice(0, -1).flatMap((begin, index) => {
      const end = begins[index + 1] ?? begin;
      const energies = energiesOf(plant, begin, end, now);
      // Nobody has heard of the plant in that time.
      if (!energies) return [];
      const values = describeEnergies(plant, energies);
      const cpr = end - begin === 1 ? correctedRatio(plant, begin, values.pr) : undefined;
      return [{...nameOf(begin), ...asWritten({...values, cpr}, index % 5 === 4)}];
    });
    return c.json({statistics: describeStatistics(plant, begins, now), records});
  },
);

const percent = (part: number, whole: number) => (whole > 0 ? (100 * part) / whole : 0);

/** Where the electricity of a period went, and where that came from which was used. */
plantHistoryRoutes.get('/maintain-s/history/power/analysis/:id{\\d+}/:period{day|month|year|total}', c => {
  const plant = plantOfChart(c);
  const {begins} = periodOf(c);
  const energies = energiesOf(plant, begins[0] ?? 0, begins.at(-1) ?? 0, reportedUntil(c));
  if (!energies || !hasFlow(plant, 'use')) {
    const missing = ['useValue', 'buyValue', 'chargeValue', 'dischargeValue'];
    return c.json({
      analysisResult: 0,
      noResultValueList: energies ? missing : ['genValue', 'gridValue', ...missing],
      ...asWritten({genValue: energies?.generation}),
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
    percent(value, name.startsWith('gv') ? generation : use),
  ]);
  return c.json({
    analysisResult: 1,
    noResultValueList: [],
    ...asWritten({genValue: generation, useValue: use, ...parts, ...Object.fromEntries(ratios)}),
  });
});
