/** What the page of one plant shows beside its charts. */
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

export const plantPageRoutes = routes();

plantPageRoutes.get('/maintain-s/station/:id{\\d+}', c => {
  const plant = visiblePlant(c, c.req.param('id'));
  const {networkStatus, warningStatus} = plantStatus(plant, reportedUntil(c));
  const {id, owner, station, authOpen} = plant;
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

/** What one kWh earns, in the currency of the plant. */
const priceOf = ({finance}: Plant) => Number(finance.mergeElectricPrice) || 0;

const flowStates = (moment: Moment | undefined) => ({
  wireStatus: !moment
    ? 'UNKNOWN'
    : moment.grid > 0
      ? 'GRID_CONNECTED'
      : moment.buy > 0
        ? 'PURCHASE'
        : 'STATIC',
  batteryStatus: !moment
    ? 'UNKNOWN'
    : moment.charge > 0
      ? 'CHARGE'
      : moment.discharge > 0
        ? 'DISCHARGE'
        : 'STATIC',
});

const flows: (keyof Flows)[] = ['generation', 'use', 'grid', 'buy', 'charge', 'discharge'];

/** The powers at a moment, and the energies of its day, month and year and of all time. */
function describeNow(plant: Plant, now: number) {
  const {today, monthBegin, yearBegin} = currentPeriods(plant, now);
  const {capacity} = placeOf(plant);
  const moment = momentsOf(plant, today, now).find(({time}) => time === now - momentSeconds);
  const day = energiesOf(plant, today, today + 1, now);
  const periods = {
    Value: day,
    Month: energiesOf(plant, monthBegin, today + 1, now),
    Year: energiesOf(plant, yearBegin, today + 1, now),
    Total: energiesOf(plant, 0, today + 1, now),
  };
  const energies = Object.entries(periods).flatMap(([period, sums]) =>
    flows.map(flow => [`${flow}${period}`, hasFlow(plant, flow) ? sums?.[flow] : undefined]),
  );
  const uploaded = flows.map(flow => [
    `${flow}UploadTotal`,
    hasFlow(plant, flow) ? periods.Total?.[flow] : undefined,
  ]);
  const {lastUpdateTime, networkStatus, warningStatus} = plantStatus(plant, now);
  return {
    ...asWritten({
      generationPower: moment?.generation,
      usePower: hasFlow(plant, 'use') ? moment?.use : undefined,
      wirePower: moment && moment.grid - moment.buy,
      batteryPower: hasFlow(plant, 'charge') && moment ? moment.discharge - moment.charge : undefined,
      batterySoc: hasFlow(plant, 'charge') ? moment?.soc : undefined,
      ...Object.fromEntries([...energies, ...uploaded]),
      generationUploadTotalOffset: periods.Total?.generation,
      fullPowerHoursDay: day && capacity ? day.generation / capacity : undefined,
      irradiate: day?.irradiation,
    }),
    ...flowStates(moment),
    lastUpdateTime,
    networkStatus,
    warningStatus,
  };
}

/** The quick answer knows no money. */
plantPageRoutes.get('/maintain-s/fast/system/:id{\\d+}', c => {
  signedIn(c, PermissionType.GLOBAL_PLANT_DETAIL);
  return c.json(describeNow(visiblePlant(c, c.req.param('id')), reportedUntil(c)));
});

/** The thorough one lags behind. */
const lag = 2 * momentSeconds;

plantPageRoutes.get('/maintain-s/operating/system/:id{\\d+}', c => {
  signedIn(c, PermissionType.GLOBAL_PLANT_DETAIL);
  const plant = visiblePlant(c, c.req.param('id'));
  const now = reportedUntil(c) - lag;
  const {day} = knownGenerationOf(plant, now);
  const incomeValue = day === undefined ? undefined : day * priceOf(plant);
  const {currency} = plant.finance;
  return c.json({...describeNow(plant, now), ...asWritten({incomeValue}), currency});
});

/** None of the plants has micro inverters, generators or switched loads to show here. */
plantPageRoutes.get('/maintain-s/power/system/:id{\\d+}/micro/display', c => {
  visiblePlant(c, c.req.param('id'));
  return c.json([]);
});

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
  return c.json({...Object.fromEntries(methods), ...metering});
});

/** What a kWh from the sun spares: tonnes of carbon dioxide and coal, and the yearly work of trees. */
const savedPerUnit = {emissionReductionCO2: 0.000_475, standardCoalSaved: 0.000_305, treesPlanted: 0.026};

plantPageRoutes.post('/maintain-s/operating/station/generation/energy-saved', async c => {
  const {systemId, ...filter} = await bodyOf<StatisticsFilter & {systemId?: number | string}>(c);
  const plants = systemId ? [visiblePlant(c, systemId)] : countedPlants(c, filter);
  const now = reportedUntil(c);
  let generationValueTotal = 0;
  let incomeTotal = 0;
  for (const plant of plants) {
    const {total} = generationOf(plant, now);
    generationValueTotal += total;
    incomeTotal += total * priceOf(plant);
  }
  const saved = Object.entries(savedPerUnit).map(([name, factor]) => [name, generationValueTotal * factor]);
  return c.json({
    systemId,
    ...asWritten({generationValueTotal, incomeTotal, ...Object.fromEntries(saved)}),
  });
});

plantPageRoutes.post('/maintain-s/station/:id{\\d+}/auth/config', c => {
  const authOpen = c.req.query('authOpen');
  if (authOpen !== 'true' && authOpen !== 'false') throw new Refusal('PARAM_ERROR');
  ownPlant(c, c.req.param('id')).authOpen = authOpen === 'true';
  return c.json(true);
});

plantPageRoutes.delete('/maintain-s/station', async c => {
  signedIn(c, PermissionType.GLOBAL_PLANT_DELETE);
  const ids = await bodyOf<(number | string)[]>(c);
  if (!Array.isArray(ids)) throw new Refusal('PARAM_ERROR');
  const removed = ids.map(id => ownPlant(c, id));
  c.var.world.plants = c.var.world.plants.filter(plant => !removed.includes(plant));
  return c.json(true);
});
