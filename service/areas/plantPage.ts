/*
 * Answers requests about a single plant, adds up savings over one or many plants, and changes or
 * deletes plants. Reading handlers get a plant through `visiblePlant`, while those that switch
 * `authOpen` or delete use `ownPlant`. Both system views share `describeCurrentState` and differ
 * in the `now` they pass, since the one with the income looks at an earlier moment. Flows for
 * which a plant has no device stay undefined on their way to `asWritten`, which keeps them
 * distinct from a real 0.
 */
import {PermissionType} from '@/foundation/enums/permission';
import {describeAccess, ownPlant, visiblePlant} from '../plantAccess';
import {countedPlants, reportedUntil, type StatisticsFilter} from '../plantFilter';
import {Refusal} from '../refusal';
import {bodyOf, routes, signedIn} from '../routes';
import {plantStatus} from '../world/devices/states';
import {hasFlow, momentSeconds, momentsOf, type Flows, type Moment} from '../world/energy/flows';
import {currentPeriods, energiesOf, generationOf, knownGenerationOf} from '../world/energy/periods';
import {asWritten} from '../world/numbers';
import {placeOf, type Plant} from '../world/plants';

/** The page of one plant except its charts: master data, current values, income and savings. */
export const plantPageRoutes = routes();

plantPageRoutes.get('/maintain-s/station/:id{\\d+}', c => {
  const plant = visiblePlant(c, c.req.param('id'));
  const {networkStatus, warningStatus} = plantStatus(plant, reportedUntil(c));
  const {id, owner, station, authOpen} = plant;
  // The station record is spread first, so the fields after it replace any of the same name. At
  // most one of the two creator fields is set, depending on the kind of owner.
  return c.json({
    ...station,
    id,
    createdBy: owner.kind === 'user' ? owner.id : null,
    creatorOrganizationId: owner.kind === 'organisation' ? owner.id : null,
    networkStatus,
    warningStatus,
    authOpen,
    ...describeAccess(c, plant),
  });
});

/** Returns the income for one kWh in the currency of the plant. */
const getPricePerKilowattHour = ({finance}: Plant) => Number(finance.mergeElectricPrice) || 0;

/**
 * Feeding in is tested before buying, and charging before discharging, so the first one wins if
 * both are above 0. `STATIC` means that a sample exists but nothing flows, `UNKNOWN` that there is
 * no sample.
 */
const describeFlowStates = (sample: Moment | undefined) => ({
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
 * Each name serves both as a key of the energy sums and as the first part of a response field,
 * such as `charge` in `chargeMonth`.
 */
const flows: (keyof Flows)[] = ['generation', 'use', 'grid', 'buy', 'charge', 'discharge'];

/** Describes the current power flows, and the energies of the day, month and year and of all time. */
function describeCurrentState(plant: Plant, now: number) {
  const {today, monthBegin, yearBegin} = currentPeriods(plant, now);
  const {capacity} = placeOf(plant);
  // Picks the moment that began exactly one step before `now`. If there is none, the power values
  // are undefined and both flow states are `UNKNOWN`.
  const sample = momentsOf(plant, today, now).find(({time}) => time === now - momentSeconds);
  // Days are numbers and the end is not included, so `today` to `today + 1` is one day. The longer
  // periods below share this end and differ only in where they begin.
  const day = energiesOf(plant, today, today + 1, now);
  const periods = {
    Value: day,
    Month: energiesOf(plant, monthBegin, today + 1, now),
    Year: energiesOf(plant, yearBegin, today + 1, now),
    Total: energiesOf(plant, 0, today + 1, now),
  };
  // Builds 24 pairs of name and value, from six flows in each of four periods. They become fields
  // through `Object.fromEntries` below.
  const energies = Object.entries(periods).flatMap(([period, sums]) =>
    flows.map(flow => [`${flow}${period}`, hasFlow(plant, flow) ? sums?.[flow] : undefined]),
  );
  // Repeats the sums of all time under a second set of names, such as `gridUploadTotal` beside
  // `gridTotal`.
  const uploaded = flows.map(flow => [
    `${flow}UploadTotal`,
    hasFlow(plant, flow) ? periods.Total?.[flow] : undefined,
  ]);
  const {lastUpdateTime, networkStatus, warningStatus} = plantStatus(plant, now);
  // Signs carry the direction: `wirePower` is negative while the plant buys, so 0 fed in and 800
  // bought gives -800. `batteryPower` is positive while the battery discharges. A day of 30 at a
  // capacity of 6 gives 5 full power hours.
  return {
    ...asWritten({
      generationPower: sample?.generation,
      usePower: hasFlow(plant, 'use') ? sample?.use : undefined,
      wirePower: sample && sample.grid - sample.buy,
      batteryPower: hasFlow(plant, 'charge') && sample ? sample.discharge - sample.charge : undefined,
      batterySoc: hasFlow(plant, 'charge') ? sample?.soc : undefined,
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

/** A fast overview of the current state, without the income. */
plantPageRoutes.get('/maintain-s/fast/system/:id{\\d+}', c => {
  signedIn(c, PermissionType.GLOBAL_PLANT_DETAIL);
  return c.json(describeCurrentState(visiblePlant(c, c.req.param('id')), reportedUntil(c)));
});

/** The data with the income are this many seconds older than the fast overview. */
const incomeDataDelay = 2 * momentSeconds;

plantPageRoutes.get('/maintain-s/operating/system/:id{\\d+}', c => {
  signedIn(c, PermissionType.GLOBAL_PLANT_DETAIL);
  const plant = visiblePlant(c, c.req.param('id'));
  // The same shifted time is used for the income and for the current state, so that both describe
  // one moment.
  const now = reportedUntil(c) - incomeDataDelay;
  const {day} = knownGenerationOf(plant, now);
  // An unknown generation leaves the income undefined, whereas a missing price counts as 0. A day
  // of 20 kWh at a price of 0.3 gives 6.
  const incomeValue = day === undefined ? undefined : day * getPricePerKilowattHour(plant);
  const {currency} = plant.finance;
  return c.json({...describeCurrentState(plant, now), ...asWritten({incomeValue}), currency});
});

/** Always empty: no plant of the demonstration has micro-inverters, generators or switched loads. */
plantPageRoutes.get('/maintain-s/power/system/:id{\\d+}/micro/display', c => {
  visiblePlant(c, c.req.param('id'));
  return c.json([]);
});

/**
 * The order matters: the first entry gets a different default from the others in the metering
 * route.
 */
const meteringMethods = [
  'cumulativeElectricMethod',
  'electricityConsumptionMethod',
  'electricityPurchaseMethod',
  'gridInterconnectionMethod',
  'chargingElectricityMethod',
  'dischargeElectricityMethod',
];

plantPageRoutes.get('/maintain-s/station/:id{\\d+}/metering', c => {
  const {metering} = visiblePlant(c, c.req.param('id'));
  const methods = meteringMethods.map((name, index) => [
    name,
    index === 0 ? 'TOTAL_FROM_DEVICE_UPLOAD' : 'TOTAL_FROM_DAYS',
  ]);
  // Stored settings are spread last and replace the defaults, which therefore fill in only what
  // the plant has not set.
  return c.json({...Object.fromEntries(methods), ...metering});
});

/**
 * What one kWh of solar energy saves: carbon dioxide and coal in tonnes, and the number of trees that absorb as
 * much carbon dioxide in a year.
 */
const savingsPerKilowattHour = {
  emissionReductionCO2: 0.000_475,
  standardCoalSaved: 0.000_305,
  treesPlanted: 0.026,
};

plantPageRoutes.post('/maintain-s/operating/station/generation/energy-saved', async c => {
  const {systemId, ...filter} = await bodyOf<StatisticsFilter & {systemId?: number | string}>(c);
  // A `systemId` limits the sums to one plant, and the rest of the body is then ignored.
  const plants = systemId ? [visiblePlant(c, systemId)] : countedPlants(c, filter);
  const now = reportedUntil(c);
  let generationValueTotal = 0;
  let incomeTotal = 0;
  // Income has to be added up plant by plant because prices differ: 100 kWh at 0.2 and 50 kWh at
  // 0.4 give 150 kWh and an income of 40. The savings depend only on the energy, so they are
  // derived from the final sum: 1000 kWh save 0.475 tonnes of carbon dioxide.
  for (const plant of plants) {
    const {total} = generationOf(plant, now);
    generationValueTotal += total;
    incomeTotal += total * getPricePerKilowattHour(plant);
  }
  const saved = Object.entries(savingsPerKilowattHour).map(([name, factor]) => [
    name,
    generationValueTotal * factor,
  ]);
  return c.json({
    systemId,
    ...asWritten({generationValueTotal, incomeTotal, ...Object.fromEntries(saved)}),
  });
});

plantPageRoutes.post('/maintain-s/station/:id{\\d+}/auth/config', c => {
  const authOpen = c.req.query('authOpen');
  // Query values are strings, and even 'false' would count as true in a condition. Hence the
  // comparison with both exact words, and a refusal for anything else.
  if (authOpen !== 'true' && authOpen !== 'false') throw new Refusal('PARAM_ERROR');
  ownPlant(c, c.req.param('id')).authOpen = authOpen === 'true';
  return c.json(true);
});

plantPageRoutes.delete('/maintain-s/station', async c => {
  signedIn(c, PermissionType.GLOBAL_PLANT_DELETE);
  const ids = await bodyOf<(number | string)[]>(c);
  if (!Array.isArray(ids)) throw new Refusal('PARAM_ERROR');
  // All ids are resolved before the list changes, so an error for one id removes nothing. The
  // filter below compares plant objects, which makes repeated ids harmless.
  const removed = ids.map(id => ownPlant(c, id));
  c.var.world.plants = c.var.world.plants.filter(plant => !removed.includes(plant));
  return c.json(true);
});
