/** The filter of plants that many requests carry in their bodies. */
import {visiblePlants} from './plantAccess';
import {matches, signedIn, type ServiceContext} from './routes';
import {lastReport, plantStatus} from './world/devices/states';
import {generationOf} from './world/energy/periods';
import {sameParty} from './world/people';
import type {Plant, PlantRegion} from './world/plants';

/** Whatever is left out, null or empty does not count. Numbers and truth values may come as text. */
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
    /** 0 asks for own plants, 1 for those of others. */
    stationSource?: number | string;
  };
  tagIds?: (number | string)[];
  following?: boolean | string;
};

/** Devices report every five minutes. All answers are about what had been heard by then. */
export const reportedUntil = (c: ServiceContext) => lastReport(c.var.world.now() / 1000);

const isGiven = (value: unknown) => value !== undefined && value !== null && value !== '';

/** The plants of the caller that a filter lets through. */
export function filteredPlants(c: ServiceContext, {station = {}, tagIds = [], following}: PlantFilter) {
  const {account, party} = signedIn(c);
  const now = reportedUntil(c);
  const {name, powerTypeList, operating, stationSource, networkStatus, warningStatus} = station;
  const region = Object.entries(station.region ?? {}).filter(([, value]) => isGiven(value));
  const tags = tagIds.filter(isGiven).map(Number);

  const tests: (false | undefined | ((plant: Plant) => boolean))[] = [
    !!name && (plant => matches(name, String(plant.station.name ?? ''))),
    region.length > 0 &&
      (plant => {
        const own = (plant.station.region ?? {}) as PlantRegion;
        return region.every(([level, value]) => String(own[level] ?? '') === String(value));
      }),
    !!powerTypeList?.length && (plant => powerTypeList.includes(String(plant.station.powerType ?? 'PV'))),
    isGiven(station.type) && (plant => plant.station.type === station.type),
    isGiven(station.gridInterconnectionType) &&
      (plant => plant.station.gridInterconnectionType === station.gridInterconnectionType),
    isGiven(station.minInstalledCapacity) &&
      (plant => Number(plant.station.installedCapacity) >= Number(station.minInstalledCapacity)),
    isGiven(station.maxInstalledCapacity) &&
      (plant => Number(plant.station.installedCapacity) <= Number(station.maxInstalledCapacity)),
    isGiven(stationSource) && (plant => sameParty(plant.owner, party) === (Number(stationSource) === 0)),
    tags.length > 0 && (plant => plant.tagIds.some(id => tags.includes(id))),
    String(following) === 'true' && (plant => plant.followerIds.includes(account.id)),
    isGiven(networkStatus) && (plant => plantStatus(plant, now).networkStatus === networkStatus),
    isGiven(warningStatus) && (plant => plantStatus(plant, now).warningStatus === warningStatus),
    isGiven(operating) && (plant => generationOf(plant, now).power > 0 === (String(operating) === 'true')),
  ];
  const wanted = tests.filter(test => !!test);
  return visiblePlants(c).filter(plant => wanted.every(test => test(plant)));
}

/** Statistics carry a shorter one, with the energy types under either name. */
export type StatisticsFilter = {
  powerTypeList?: string[];
  powerTypes?: string[];
  tagId?: string | number;
  region?: Record<string, number | string | null>;
};

export const countedPlants = (c: ServiceContext, filter: StatisticsFilter) =>
  filteredPlants(c, {
    station: {region: filter.region, powerTypeList: filter.powerTypeList ?? filter.powerTypes},
    tagIds: [filter.tagId ?? ''],
  });
