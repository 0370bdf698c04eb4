import {authenticate, matchesKeyword, type ServiceContext} from './endpointHelpers';
import {getVisiblePlants} from './plantAccess';
import {floorToReportTime, getPlantStatus} from './world/devices/states';
import {calculateGeneration} from './world/energy/periods';
import {isSameUserOrOrganisation} from './world/people';
import type {Plant, PlantRegion} from './world/plants';

/**
 * The plant filter in request bodies. Missing fields, `null` and empty strings are ignored. Numbers and booleans
 * may be strings.
 */
export type PlantFilter = {
  station?: {
    name?: string;
    region?: Record<string, number | string | null>;
    powerTypeList?: string[];
    type?: string;
    gridInterconnectionType?: string;
    minInstalledCapacity?: string | number;
    maxInstalledCapacity?: string | number;
    operating?: boolean | string;
    networkStatus?: string;
    warningStatus?: string;
    /** 0: plants of the caller, 1: plants of others. */
    stationSource?: number | string;
  };
  tagIds?: (number | string)[];
  following?: boolean | string;
};

/**
 * Returns the time of the last device report in epoch seconds. Devices report every five minutes, so responses
 * contain data up to this time.
 */
export const getLastReportTime = (c: ServiceContext) => floorToReportTime(c.var.world.now() / 1000);

const hasValue = (value: unknown) => value !== undefined && value !== null && value !== '';

/** Returns the plants that the caller may see and that match the filter. */
export function findFilteredPlants(c: ServiceContext, {station = {}, tagIds = [], following}: PlantFilter) {
  const {account, party} = authenticate(c);
  const now = getLastReportTime(c);
  const {name, powerTypeList, operating, stationSource, networkStatus, warningStatus} = station;
  const region = Object.entries(station.region ?? {}).filter(([, value]) => hasValue(value));
  const tags = tagIds.filter(hasValue).map(Number);

  const conditions: (false | undefined | ((plant: Plant) => boolean))[] = [
    !!name && (plant => matchesKeyword(name, String(plant.station.name ?? ''))),
    region.length > 0 &&
      (plant => {
        const own = (plant.station.region ?? {}) as PlantRegion;
        return region.every(([level, value]) => String(own[level] ?? '') === String(value));
      }),
    !!powerTypeList?.length && (plant => powerTypeList.includes(String(plant.station.powerType ?? 'PV'))),
    hasValue(station.type) && (plant => plant.station.type === station.type),
    hasValue(station.gridInterconnectionType) &&
      (plant => plant.station.gridInterconnectionType === station.gridInterconnectionType),
    hasValue(station.minInstalledCapacity) &&
      (plant => Number(plant.station.installedCapacity) >= Number(station.minInstalledCapacity)),
    hasValue(station.maxInstalledCapacity) &&
      (plant => Number(plant.station.installedCapacity) <= Number(station.maxInstalledCapacity)),
    hasValue(stationSource) &&
      (plant => isSameUserOrOrganisation(plant.owner, party) === (Number(stationSource) === 0)),
    tags.length > 0 && (plant => plant.tagIds.some(id => tags.includes(id))),
    String(following) === 'true' && (plant => plant.followerIds.includes(account.id)),
    hasValue(networkStatus) && (plant => getPlantStatus(plant, now).networkStatus === networkStatus),
    hasValue(warningStatus) && (plant => getPlantStatus(plant, now).warningStatus === warningStatus),
    hasValue(operating) &&
      (plant => calculateGeneration(plant, now).power > 0 === (String(operating) === 'true')),
  ];
  const activeConditions = conditions.filter(test => !!test);
  return getVisiblePlants(c).filter(plant => activeConditions.every(test => test(plant)));
}

/** The filter of statistics requests. Some clients send the energy types as `powerTypes` instead of `powerTypeList`. */
export type StatisticsFilter = {
  powerTypeList?: string[];
  powerTypes?: string[];
  tagId?: string | number;
  region?: Record<string, number | string | null>;
};

export const findPlantsForStatistics = (c: ServiceContext, filter: StatisticsFilter) =>
  findFilteredPlants(c, {
    station: {region: filter.region, powerTypeList: filter.powerTypeList ?? filter.powerTypes},
    tagIds: [filter.tagId ?? ''],
  });
