import {PermissionType} from '@/foundation/enums/permission';
import {visiblePlant} from '../plantAccess';
import {filteredPlants, reportedUntil, type PlantFilter} from '../plantFilter';
import {Refusal} from '../refusal';
import {bodyOf, languageOf, pageOf, routes, signedIn, type ServiceContext} from '../routes';
import {alertsOf} from '../world/devices/alerts';
import {plantStatus} from '../world/devices/states';
import {generationOf, knownGenerationOf, yesterdaysRatio} from '../world/energy/periods';
import {asWritten} from '../world/numbers';
import {placeOf, type Plant} from '../world/plants';
import {alertNameIn} from '../world/texts';

/** The plant list: search, sorting, counts by status, and followed plants. */
export const plantListRoutes = routes();

/** Describes a plant for the plant list. */
function describeRow(c: ServiceContext, plant: Plant, now: number) {
  const {account} = signedIn(c);
  const {station, id} = plant;
  const {networkStatus, warningStatus, lastUpdateTime} = plantStatus(plant, now);
  const {capacity, zone} = placeOf(plant);
  const {power, day, month, year, total} = knownGenerationOf(plant, now);
  const energies = {
    generationPower: power,
    generationValue: day,
    generationMonth: month,
    generationYear: year,
    generationTotal: total,
    generationUploadTotalOffset: total,
    generationCapacity: power !== undefined && capacity ? power / 1000 / capacity : undefined,
    fullPowerHoursDay: day !== undefined && capacity ? day / capacity : undefined,
    prYesterday: networkStatus === 'NO_DEVICE' ? undefined : yesterdaysRatio(plant, now),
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
      ...asWritten(energies, id % 5 === 0),
    },
  };
}

export const describeTags = (c: ServiceContext, {tagIds}: Plant) =>
  c.var.world.tags.filter(({id}) => tagIds.includes(id)).map(({id, name}) => ({id, name}));

/** The values by which the list can be sorted, by the query parameter `order.property`. */
const sortValues: Record<string, (plant: Plant, now: number) => number | string> = {
  // Separates accents from their letters, so that "Österreich" comes before "Peru".
  name: ({station}) =>
    String(station.name ?? '')
      .toLowerCase()
      .normalize('NFD'),
  generation_power: (plant, now) => generationOf(plant, now).power,
  generation_value: (plant, now) => generationOf(plant, now).day,
  generation_month: (plant, now) => generationOf(plant, now).month,
  generation_upload_total_offset: (plant, now) => generationOf(plant, now).total,
  installed_capacity: plant => placeOf(plant).capacity,
  generation_capacity: (plant, now) => generationOf(plant, now).power / (placeOf(plant).capacity || Infinity),
  full_power_hours_day: (plant, now) => generationOf(plant, now).day / (placeOf(plant).capacity || Infinity),
  created_date: ({station}) => Number(station.createdDate) || 0,
};

function sortPlants(c: ServiceContext, plants: Plant[], now: number): Plant[] {
  const sign = c.req.query('order.direction') === 'DESC' ? -1 : 1;
  const getValue = sortValues[c.req.query('order.property') ?? ''] ?? sortValues.name;
  return plants
    .map(plant => ({plant, value: getValue?.(plant, now) ?? 0}))
    .sort((one, other) => {
      if (one.value === other.value) return one.plant.id - other.plant.id;
      return one.value < other.value ? -sign : sign;
    })
    .map(({plant}) => plant);
}

for (const path of ['v2/search', 'v2/simple/search']) {
  plantListRoutes.post(`/maintain-s/operating/station/${path}`, async c => {
    signedIn(c, PermissionType.SYSTEM_PLANT_LIST);
    const now = reportedUntil(c);
    const found = filteredPlants(c, await bodyOf<PlantFilter>(c));
    const {total, data} = pageOf(c, sortPlants(c, found, now));
    return c.json({total, data: data.map(plant => describeRow(c, plant, now))});
  });
}

/**
 * Counts plants by status. The overview sends only energy types, the plant list its whole filter except the status.
 */
for (const path of ['v2/status/counting', 'status/counting']) {
  plantListRoutes.post(`/maintain-s/operating/station/${path}`, async c => {
    const filter = await bodyOf<PlantFilter & {powerTypeList?: string[]}>(c);
    const now = reportedUntil(c);
    const states = filteredPlants(c, {
      ...filter,
      station: {powerTypeList: filter.powerTypeList, ...filter.station},
    }).map(plant => plantStatus(plant, now));
    const count = (state: string) => states.filter(one => one.networkStatus === state).length;
    const alertAlerting = states.filter(one => one.warningStatus === 'ALERTING').length;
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
  const {stationIds = [], lan} = await bodyOf<{stationIds?: number[]; lan?: string}>(c);
  const language = languageOf(c, {lan});
  const now = reportedUntil(c);
  return c.json(
    stationIds.flatMap(stationId =>
      alertsOf(visiblePlant(c, stationId), now, now + 1)
        .slice(0, 1)
        .map(({id, fault}) => ({
          id,
          stationId,
          alertName: alertNameIn(language, fault),
          level: fault.level,
          ruleId: fault.ruleId,
        })),
    ),
  );
});

async function setFollowing(c: ServiceContext, isFollowing: boolean) {
  const {account} = signedIn(c);
  const ids = await bodyOf<number[]>(c);
  if (!Array.isArray(ids)) throw new Refusal('PARAM_ERROR');
  for (const plant of ids.map(id => visiblePlant(c, id))) {
    const others = plant.followerIds.filter(id => id !== account.id);
    plant.followerIds = isFollowing ? [...others, account.id] : others;
  }
  return c.json(true);
}

plantListRoutes.post('/maintain-s/station/follow', c => setFollowing(c, true));
plantListRoutes.delete('/maintain-s/station/follow', c => setFollowing(c, false));

plantListRoutes.get('/maintain-s/station/:id{\\d+}/follow', c =>
  c.json(visiblePlant(c, c.req.param('id')).followerIds.includes(signedIn(c).account.id)),
);
