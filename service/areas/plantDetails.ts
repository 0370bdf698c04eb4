/*
 * Answers requests about single plants with stored master data and calculated values, and adds up
 * savings over one or several plants. describeCurrentState does the main work for both overview
 * endpoints; the one with the income calls it for an earlier time. Handlers obtain a plant by id
 * through getVisiblePlant to read it and through getOwnPlant to change or delete it. Each
 * calculation gets its time as an argument, so all parts of an answer refer to the same moment.
 */
import {PermissionType} from '@/foundation/enums/permission';
import {ApiError} from '../apiError';
import {authenticate, createRouter, parseJsonBody} from '../endpointHelpers';
import {describePlantAccess, getOwnPlant, getVisiblePlant} from '../plantAccess';
import {findPlantsForStatistics, getLastReportTime, type StatisticsFilter} from '../plantFilter';
import {getPlantStatus} from '../world/devices/states';
import {
  calculateFlowSamples,
  type Flows,
  type FlowSample,
  hasDevicesForFlow,
  secondsPerSample,
} from '../world/energy/flows';
import {
  calculateEnergies,
  calculateGeneration,
  calculateReportedGeneration,
  getPeriodStartsOfPlant,
} from '../world/energy/periods';
import {formatNumbers} from '../world/numbers';
import {getPlantLocation, type Plant} from '../world/plants';

/** The page of one plant except its charts: master data, current values, income and savings. */
export const plantDetailRoutes = createRouter();

plantDetailRoutes.get('/maintain-s/station/:id{\\d+}', c => {
  const plant = getVisiblePlant(c, c.req.param('id'));
  const {networkStatus, warningStatus} = getPlantStatus(plant, getLastReportTime(c));
  const {id, owner, station, authOpen} = plant;
  // Later keys win, so the id, the states and the access data replace fields of the same name in
  // the station record. The owner fills at most one of the two creator fields, and the other is
  // null.
  return c.json({
    ...station,
    id,
    createdBy: owner.kind === 'user' ? owner.id : null,
    creatorOrganizationId: owner.kind === 'organisation' ? owner.id : null,
    networkStatus,
    warningStatus,
    authOpen,
    ...describePlantAccess(c, plant),
  });
});

/** Returns the income for one kWh in the currency of the plant. */
const getPricePerKilowattHour = ({finance}: Plant) => Number(finance.mergeElectricPrice) || 0;

/**
 * A missing sample gives UNKNOWN, while a sample without any flow gives STATIC. Feeding in is
 * tested before buying, and charging before discharging: grid 0 and buy 1.2 give PURCHASE.
 */
const describeFlowStates = (sample: FlowSample | undefined) => ({
  wireStatus: !sample
    ? 'UNKNOWN'
    : sample.grid > 0
      ? 'GRID_CONNECTED'
      : sample.buy > 0
        ? 'PURCHASE'
        : 'STATIC',
  batteryStatus: !sample
    ? 'UNKNOWN'
    : sample.charge > 0
      ? 'CHARGE'
      : sample.discharge > 0
        ? 'DISCHARGE'
        : 'STATIC',
});

/**
 * Each name is both a key of the calculated energies and the beginning of a response field, such
 * as generation in generationMonth.
 */
const flows: (keyof Flows)[] = ['generation', 'use', 'grid', 'buy', 'charge', 'discharge'];

/** Describes the current power flows of a plant, and its energies today, in this month, in this year and in total. */
function describeCurrentState(plant: Plant, now: number) {
  const {today, monthBegin, yearBegin} = getPeriodStartsOfPlant(plant, now);
  const {capacity} = getPlantLocation(plant);
  // Looks for the last completed sample by its exact time. If samples lasted 300 seconds, 36000 as
  // now would select the one at 35700. Without a match the sample stays undefined, and both flow
  // states become UNKNOWN.
  const sample = calculateFlowSamples(plant, today, now).find(({time}) => time === now - secondsPerSample);
  const day = calculateEnergies(plant, today, today + 1, now);
  // The keys are the endings of the response fields, with Value standing for today. The periods
  // all end before day today + 1, so each includes today; they differ only in their first day.
  const periods = {
    Value: day,
    Month: calculateEnergies(plant, monthBegin, today + 1, now),
    Year: calculateEnergies(plant, yearBegin, today + 1, now),
    Total: calculateEnergies(plant, 0, today + 1, now),
  };
  // Four periods and six flows give 24 fields. A flow for which the plant has no devices is
  // undefined instead of 0, so that it does not look like a measured zero.
  const energies = Object.entries(periods).flatMap(([period, sums]) =>
    flows.map(flow => [`${flow}${period}`, hasDevicesForFlow(plant, flow) ? sums?.[flow] : undefined]),
  );
  // Repeats the totals under a second set of names: useUploadTotal has the same value as useTotal.
  const uploaded = flows.map(flow => [
    `${flow}UploadTotal`,
    hasDevicesForFlow(plant, flow) ? periods.Total?.[flow] : undefined,
  ]);
  const {lastUpdateTime, networkStatus, warningStatus} = getPlantStatus(plant, now);
  // The signs show directions: wirePower is positive when the plant feeds the grid and negative
  // when it buys, while batteryPower is positive when the battery discharges. Charging with 2
  // therefore gives -2. Full power hours are the day's energy divided by the capacity: 30 kWh at
  // 10 kWp are 3 hours. A capacity of 0 leaves them undefined, which avoids a division by zero.
  return {
    ...formatNumbers({
      generationPower: sample?.generation,
      usePower: hasDevicesForFlow(plant, 'use') ? sample?.use : undefined,
      wirePower: sample && sample.grid - sample.buy,
      batteryPower:
        hasDevicesForFlow(plant, 'charge') && sample ? sample.discharge - sample.charge : undefined,
      batterySoc: hasDevicesForFlow(plant, 'charge') ? sample?.soc : undefined,
      ...Object.fromEntries([...energies, ...uploaded]),
      generationUploadTotalOffset: periods.Total?.generation,
      fullPowerHoursDay: day && capacity ? day.generation / capacity : undefined,
      irradiate: day?.irradiation,
    }),
    ...describeFlowStates(sample),
    lastUpdateTime,
    networkStatus,
    warningStatus,
  };
}

/** The fast overview of a plant: its current state, without the income. */
plantDetailRoutes.get('/maintain-s/fast/system/:id{\\d+}', c => {
  authenticate(c, PermissionType.GLOBAL_PLANT_DETAIL);
  return c.json(describeCurrentState(getVisiblePlant(c, c.req.param('id')), getLastReportTime(c)));
});

/** The endpoint with the income returns data that are this many seconds older than those of the fast overview. */
const incomeDataDelay = 2 * secondsPerSample;

plantDetailRoutes.get('/maintain-s/operating/system/:id{\\d+}', c => {
  authenticate(c, PermissionType.GLOBAL_PLANT_DETAIL);
  const plant = getVisiblePlant(c, c.req.param('id'));
  // The earlier time applies to the current state as well as to the income, so the two match
  // within this answer.
  const now = getLastReportTime(c) - incomeDataDelay;
  const {day} = calculateReportedGeneration(plant, now);
  // An unknown day's production leaves the income undefined, whereas a plant without a usable
  // price has an income of 0. For example, 20 kWh at 0.4 give 8.
  const incomeValue = day === undefined ? undefined : day * getPricePerKilowattHour(plant);
  const {currency} = plant.finance;
  return c.json({...describeCurrentState(plant, now), ...formatNumbers({incomeValue}), currency});
});

/** Always empty: no plant of the demonstration has micro-inverters, generators or switched loads. */
plantDetailRoutes.get('/maintain-s/power/system/:id{\\d+}/micro/display', c => {
  // Called only for its check that the caller may see the plant; the result is not needed.
  getVisiblePlant(c, c.req.param('id'));
  return c.json([]);
});

/**
 * The order matters, because the metering endpoint treats the first entry differently from the
 * rest.
 */
const meteringMethods = [
  'cumulativeElectricMethod',
  'electricityConsumptionMethod',
  'electricityPurchaseMethod',
  'gridInterconnectionMethod',
  'chargingElectricityMethod',
  'dischargeElectricityMethod',
];

plantDetailRoutes.get('/maintain-s/station/:id{\\d+}/metering', c => {
  const {metering} = getVisiblePlant(c, c.req.param('id'));
  const methods = meteringMethods.map((name, index) => [
    name,
    index === 0 ? 'TOTAL_FROM_DEVICE_UPLOAD' : 'TOTAL_FROM_DAYS',
  ]);
  // The stored choices come last and override the defaults, so a plant that has set only one
  // method still returns all six.
  return c.json({...Object.fromEntries(methods), ...metering});
});

/**
 * The savings for each kWh of solar energy: carbon dioxide and coal in tonnes, and the number of trees that absorb as
 * much carbon dioxide in a year.
 */
const savingsPerKilowattHour = {
  emissionReductionCO2: 0.000_475,
  standardCoalSaved: 0.000_305,
  treesPlanted: 0.026,
};

plantDetailRoutes.post('/maintain-s/operating/station/generation/energy-saved', async c => {
  const {systemId, ...filter} = await parseJsonBody<StatisticsFilter & {systemId?: number | string}>(c);
  // A systemId takes precedence, and the remaining filter is then ignored.
  const plants = systemId ? [getVisiblePlant(c, systemId)] : findPlantsForStatistics(c, filter);
  const now = getLastReportTime(c);
  let generationValueTotal = 0;
  let incomeTotal = 0;
  // The income is calculated for each plant before adding, because prices differ: 100 kWh at 0.5
  // and 200 kWh at 0.3 give 110, which no single price for the sum of 300 kWh would explain.
  for (const plant of plants) {
    const {total} = calculateGeneration(plant, now);
    generationValueTotal += total;
    incomeTotal += total * getPricePerKilowattHour(plant);
  }
  // For 10000 kWh this gives 4.75 tonnes of carbon dioxide, 3.05 tonnes of coal and 260 trees.
  const saved = Object.entries(savingsPerKilowattHour).map(([name, factor]) => [
    name,
    generationValueTotal * factor,
  ]);
  return c.json({
    systemId,
    ...formatNumbers({generationValueTotal, incomeTotal, ...Object.fromEntries(saved)}),
  });
});

plantDetailRoutes.post('/maintain-s/station/:id{\\d+}/auth/config', c => {
  const authOpen = c.req.query('authOpen');
  // Query values are text, and even "false" is truthy, so only the two exact words are accepted
  // and then compared.
  if (authOpen !== 'true' && authOpen !== 'false') throw new ApiError('PARAM_ERROR');
  getOwnPlant(c, c.req.param('id')).authOpen = authOpen === 'true';
  return c.json(true);
});

plantDetailRoutes.delete('/maintain-s/station', async c => {
  authenticate(c, PermissionType.GLOBAL_PLANT_DELETE);
  const ids = await parseJsonBody<(number | string)[]>(c);
  if (!Array.isArray(ids)) throw new ApiError('PARAM_ERROR');
  // Resolves all ids before the list changes. If one of them throws, no plant is removed.
  const removed = ids.map(id => getOwnPlant(c, id));
  c.var.world.plants = c.var.world.plants.filter(plant => !removed.includes(plant));
  return c.json(true);
});
