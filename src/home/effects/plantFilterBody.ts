/** Converts the filter of the plant list to request bodies. */
import type {PlantRegion} from '@/domain/plants/plantRegion';
import type {PlantFilterBody, StationFilter} from '@/domain/plants/plantService';
import {
  getPlantEnergyFilterList,
  PlantAlertStatusType,
  PlantCommStatusType,
  PlantSourceType,
} from '@/foundation/enums';
import type {PlantFilterResult, PlantStatusKey} from '@/store/records/plantListDefaults';

const statusConditions: Record<PlantStatusKey, StationFilter> = {
  all: {},
  normal: {networkStatus: PlantCommStatusType.NORMAL.key},
  building: {networkStatus: PlantCommStatusType.NO_DEVICE.key},
  allOffline: {networkStatus: PlantCommStatusType.ALL_OFFLINE.key},
  partlyOffline: {networkStatus: PlantCommStatusType.PARTIAL_OFFLINE.key},
  noAlert: {warningStatus: PlantAlertStatusType.NORMAL.key},
  alert: {warningStatus: PlantAlertStatusType.ALERTING.key},
};

const stationSources: Record<PlantFilterResult['from'], number | undefined> = {
  all: undefined,
  myOrg: Number(PlantSourceType.CREATED_BY_MYSELF.key),
  otherOrg: Number(PlantSourceType.AUTHORIZED_2_ME.key),
};

function buildRegion({regionList}: PlantFilterResult): PlantRegion {
  const [nationId, level1, level2, level3, level4, level5] = [0, 1, 2, 3, 4, 5].map(
    level => regionList[level]?.id ?? null,
  );
  return {nationId, level1, level2, level3, level4, level5};
}

/**
 * Builds the conditions that searching and counting plants have in common. Undefined fields are left out of the
 * request.
 */
const buildConditions = ({type, gridType, capacity, production, from}: PlantFilterResult): StationFilter => ({
  type: type || undefined,
  gridInterconnectionType: gridType || undefined,
  minInstalledCapacity: capacity.min.replace(',', '.') || undefined,
  maxInstalledCapacity: capacity.max.replace(',', '.') || undefined,
  operating: production === 0 ? undefined : production === 1,
  stationSource: stationSources[from],
});

/**
 * Builds the body for the plant search. Personal accounts have no filter controls, so only the region is used for
 * them.
 */
export function buildPlantSearchBody(filter: PlantFilterResult, isBusiness: boolean): PlantFilterBody {
  const station = {region: buildRegion(filter), powerTypeList: getPlantEnergyFilterList()};
  if (!isBusiness) return {station, externalRelationship: {}};
  return {
    station: {...station, ...buildConditions(filter), ...statusConditions[filter.status.key ?? 'all']},
    externalRelationship: {},
    tagIds: [...filter.tagSet],
    following: filter.isFollowed ? 'true' : undefined,
  };
}

/** Builds the body for counting the plants of each status. It therefore does not contain the selected status. */
export const buildStatusCountBody = (filter: PlantFilterResult): PlantFilterBody => ({
  tagIds: [...filter.tagSet],
  station: {
    region: filter.regionList.length > 0 ? buildRegion(filter) : {nationId: null},
    powerTypeList: getPlantEnergyFilterList(),
    ...buildConditions(filter),
  },
  following: filter.isFollowed || undefined,
});
