/*
 * Serves the plant list and the small requests around it. A search turns the body into a filter,
 * sorts the plants found, cuts out one page and describes only the plants on that page. A single
 * `now` from `getLastReportTime` goes through sorting and description, so that all figures of one
 * response refer to the same moment. Following a plant changes `followerIds` on the shared plant
 * objects, and later searches read the `following` flag from there.
 */
import {PermissionType} from '@/foundation/enums/permission';
import {ApiError} from '../apiError';
import {
  authenticate,
  createRouter,
  getRequestedPage,
  getRequestLanguage,
  parseJsonBody,
  type ServiceContext,
} from '../endpointHelpers';
import {getVisiblePlant} from '../plantAccess';
import {findFilteredPlants, getLastReportTime, type PlantFilter} from '../plantFilter';
import {findAlerts} from '../world/devices/alerts';
import {getPlantStatus} from '../world/devices/states';
import {
  calculateGeneration,
  calculateReportedGeneration,
  calculateYesterdaysPerformanceRatio,
} from '../world/energy/periods';
import {formatNumbers} from '../world/numbers';
import {getPlantLocation, type Plant} from '../world/plants';
import {getAlertName} from '../world/texts';

/** The plant list: search, sorting, counts by status, and followed plants. */
export const plantListRoutes = createRouter();

/** Describes a plant for the plant list. */
function describeRow(c: ServiceContext, plant: Plant, now: number) {
  const {account} = authenticate(c);
  const {station, id} = plant;
  const {networkStatus, warningStatus, lastUpdateTime} = getPlantStatus(plant, now);
  const {capacity, zone} = getPlantLocation(plant);
  // Reported values may be undefined, and the ratios below then stay undefined too. A capacity of
  // 0 also gives undefined instead of a division by zero. Power is divided by 1000 to match the
  // unit of the capacity: a power of 3000 at a capacity of 6 gives 0.5.
  const {power, day, month, year, total} = calculateReportedGeneration(plant, now);
  const energies = {
    generationPower: power,
    generationValue: day,
    generationMonth: month,
    generationYear: year,
    generationTotal: total,
    generationUploadTotalOffset: total,
    generationCapacity: power !== undefined && capacity ? power / 1000 / capacity : undefined,
    fullPowerHoursDay: day !== undefined && capacity ? day / capacity : undefined,
    prYesterday: networkStatus === 'NO_DEVICE' ? undefined : calculateYesterdaysPerformanceRatio(plant, now),
  };
  return {
    following: plant.followerIds.includes(account.id),
    tags: describeTags(c, plant),
    station: {
      id,
      name: station.name,
      type: station.type,
      gridInterconnectionType: station.gridInterconnectionType,
      powerType: station.powerType,
      installedCapacity: station.installedCapacity,
      stationImage: station.stationImage,
      locationAddress: (station.location as {address?: string} | undefined)?.address ?? '',
      regionTimezone: zone,
      createdDate: station.createdDate,
      lastUpdateTime,
      networkStatus,
      businessWarningStatus: warningStatus,
      consumerWarningStatus: warningStatus,
      ...formatNumbers(energies, id % 5 === 0),
    },
  };
}

/**
 * The result follows the order of `world.tags`, not that of `tagIds`. Ids without a matching tag
 * drop out.
 */
export const describeTags = (c: ServiceContext, {tagIds}: Plant) =>
  c.var.world.tags.filter(({id}) => tagIds.includes(id)).map(({id, name}) => ({id, name}));

/** The values by which the plant list can be sorted. The keys are those of the query parameter `order.property`. */
const sortValues: Record<string, (plant: Plant, now: number) => number | string> = {
  // Separates accents from their letters, so that "Österreich" comes before "Peru".
  name: ({station}) =>
    String(station.name ?? '')
      .toLowerCase()
      .normalize('NFD'),
  generation_power: (plant, now) => calculateGeneration(plant, now).power,
  generation_value: (plant, now) => calculateGeneration(plant, now).day,
  generation_month: (plant, now) => calculateGeneration(plant, now).month,
  generation_upload_total_offset: (plant, now) => calculateGeneration(plant, now).total,
  installed_capacity: plant => getPlantLocation(plant).capacity,
  // A capacity of 0 becomes Infinity, so the quotient is 0 and the plant sorts like one without
  // output. Dividing 0 by 0 would give NaN, which has no place in an order.
  generation_capacity: (plant, now) =>
    calculateGeneration(plant, now).power / (getPlantLocation(plant).capacity || Infinity),
  full_power_hours_day: (plant, now) =>
    calculateGeneration(plant, now).day / (getPlantLocation(plant).capacity || Infinity),
  // A missing or non-numeric date counts as 0 and sorts as the oldest.
  created_date: ({station}) => Number(station.createdDate) || 0,
};

/**
 * Computes the sort value once per plant before sorting, because the comparison runs many times
 * and the energy values have to be calculated.
 */
function sortPlants(c: ServiceContext, plants: Plant[], now: number): Plant[] {
  const sign = c.req.query('order.direction') === 'DESC' ? -1 : 1;
  // A key that the table lacks, as when the parameter is missing, falls back to the name.
  const getValue = sortValues[c.req.query('order.property') ?? ''] ?? sortValues.name;
  return plants
    .map(plant => ({plant, value: getValue?.(plant, now) ?? 0}))
    .sort((one, other) => {
      // Equal values are ordered by ascending id in both directions, which keeps the pages of a
      // list consistent with each other.
      if (one.value === other.value) return one.plant.id - other.plant.id;
      return one.value < other.value ? -sign : sign;
    })
    .map(({plant}) => plant);
}

for (const path of ['v2/search', 'v2/simple/search']) {
  plantListRoutes.post(`/maintain-s/operating/station/${path}`, async c => {
    authenticate(c, PermissionType.SYSTEM_PLANT_LIST);
    const now = getLastReportTime(c);
    const found = findFilteredPlants(c, await parseJsonBody<PlantFilter>(c));
    // Sorting has to come before paging. Otherwise, only the plants within a page would be in
    // order.
    const {total, data} = getRequestedPage(c, sortPlants(c, found, now));
    return c.json({total, data: data.map(plant => describeRow(c, plant, now))});
  });
}

/**
 * Counts plants by status. The overview filters them only by energy type. The plant list sends its whole filter, except
 * the status.
 */
for (const path of ['v2/status/counting', 'status/counting']) {
  plantListRoutes.post(`/maintain-s/operating/station/${path}`, async c => {
    const filter = await parseJsonBody<PlantFilter & {powerTypeList?: string[]}>(c);
    const now = getLastReportTime(c);
    // Accepts both shapes of the body: `powerTypeList` at the top level or inside `station`. If
    // both are present, the one in `station` wins because it is spread last.
    const states = findFilteredPlants(c, {
      ...filter,
      station: {powerTypeList: filter.powerTypeList, ...filter.station},
    }).map(plant => getPlantStatus(plant, now));
    const count = (state: string) => states.filter(one => one.networkStatus === state).length;
    const alertAlerting = states.filter(one => one.warningStatus === 'ALERTING').length;
    // `alertNormal` is the remainder, so both alert counts add up to the total: of 10 plants with
    // 3 alerting, 7 are normal.
    return c.json({
      total: states.length,
      communicationNormal: count('NORMAL'),
      communicationPartialOffline: count('PARTIAL_OFFLINE'),
      communicationAllOffline: count('ALL_OFFLINE'),
      communicationNoDevice: count('NO_DEVICE'),
      alertAlerting,
      alertNormal: states.length - alertAlerting,
    });
  });
}

plantListRoutes.post('/maintain-s/operating/station/alert/lastest/list', async c => {
  const {stationIds = [], lan} = await parseJsonBody<{stationIds?: number[]; lan?: string}>(c);
  const language = getRequestLanguage(c, {lan});
  const now = getLastReportTime(c);
  // Takes the first alert found between `now` and `now + 1`. Plants without one add no row, so the
  // answer can be shorter than `stationIds`.
  return c.json(
    stationIds.flatMap(stationId =>
      findAlerts(getVisiblePlant(c, stationId), now, now + 1)
        .slice(0, 1)
        .map(({id, fault}) => ({
          id,
          stationId,
          alertName: getAlertName(language, fault),
          level: fault.level,
          ruleId: fault.ruleId,
        })),
    ),
  );
});

/**
 * Shared by the two routes that start and stop following. All plants are looked up before the loop
 * changes the first one, so an error during the lookup leaves every plant as it was.
 */
async function setFollowing(c: ServiceContext, isFollowing: boolean) {
  const {account} = authenticate(c);
  const ids = await parseJsonBody<number[]>(c);
  if (!Array.isArray(ids)) throw new ApiError('PARAM_ERROR');
  for (const plant of ids.map(id => getVisiblePlant(c, id))) {
    // Removing the own id first prevents duplicates. With followers [3, 7] and account 7,
    // following gives [3, 7] again, and unfollowing gives [3].
    const others = plant.followerIds.filter(id => id !== account.id);
    plant.followerIds = isFollowing ? [...others, account.id] : others;
  }
  return c.json(true);
}

plantListRoutes.post('/maintain-s/station/follow', c => setFollowing(c, true));
plantListRoutes.delete('/maintain-s/station/follow', c => setFollowing(c, false));

plantListRoutes.get('/maintain-s/station/:id{\\d+}/follow', c =>
  c.json(getVisiblePlant(c, c.req.param('id')).followerIds.includes(authenticate(c).account.id)),
);
