/** The filter of the plant list, put into the words of the service. */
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

const sources: Record<PlantFilterResult['from'], number | undefined> = {
  all: undefined,
  myOrg: Number(PlantSourceType.CREATED_BY_MYSELF.key),
  otherOrg: Number(PlantSourceType.AUTHORIZED_2_ME.key),
};

function regionOf({regionList}: PlantFilterResult): PlantRegion {
  const [nationId, level1, level2, level3, level4, level5] = [0, 1, 2, 3, 4, 5].map(
    level => regionList[level]?.id ?? null,
  );
  return {nationId, level1, level2, level3, level4, level5};
}

/** Everything but the region and the status. What is undefined is not sent. */
const conditionsOf = ({type, gridType, capacity, production, from}: PlantFilterResult): StationFilter => ({
  type: type || undefined,
  gridInterconnectionType: gridType || undefined,
  minInstalledCapacity: capacity.min.replace(',', '.') || undefined,
  maxInstalledCapacity: capacity.max.replace(',', '.') || undefined,
  operating: production === 0 ? undefined : production === 1,
  stationSource: sources[from],
});

/** Personal accounts have no controls for a filter, so only the region narrows their list. */
export function searchBodyOf(filter: PlantFilterResult, isBusiness: boolean): PlantFilterBody {
  const station = {region: regionOf(filter), powerTypeList: getPlantEnergyFilterList()};
  if (!isBusiness) return {station, externalRelationship: {}};
  return {
    station: {...station, ...conditionsOf(filter), ...statusConditions[filter.status.key ?? 'all']},
    externalRelationship: {},
    tagIds: [...filter.tagSet],
    following: filter.isFollowed ? 'true' : undefined,
  };
}

/** What is counted are the states, so the chosen one does not narrow the count. */
export const countingBodyOf = (filter: PlantFilterResult): PlantFilterBody => ({
  tagIds: [...filter.tagSet],
  station: {
    region: filter.regionList.length > 0 ? regionOf(filter) : {nationId: null},
    powerTypeList: getPlantEnergyFilterList(),
    ...conditionsOf(filter),
  },
  following: filter.isFollowed || undefined,
});
