/** Requests that search, count and follow plants. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {getPlantEnergyFilterList} from '@/foundation/enums';
import {type ErrorHandlers, post, postWithParams, remove} from '@/foundation/http/client';
import {expectList, expectPage, expectRecord} from '@/foundation/http/expectations';
import {getLanguageCode4API} from '@/foundation/i18n/i18n';
import type {LatestPlantAlert, PlantId, PlantTag} from '@/store/records/plantListRecord';
import {anyRegionFilter, type PlantRegion} from './plantRegion';

/** Filter conditions for the plant's own data, such as its name or its region. */
export type StationFilter = {
  name?: string;
  region?: PlantRegion;
  powerTypeList?: string[];
  type?: string;
  gridInterconnectionType?: string;
  /** kWp, with a decimal point. */
  minInstalledCapacity?: string;
  maxInstalledCapacity?: string;
  /** True for plants that are producing, false for the others. */
  operating?: boolean;
  networkStatus?: string;
  warningStatus?: string;
  /** 0 for plants of the own organisation, 1 for plants that others share with it. */
  stationSource?: number;
};

export type PlantFilterBody = {
  station?: StationFilter;
  /** The plant list sends "true" as text, all other requests a boolean. */
  following?: boolean | 'true';
  tagIds?: (number | string)[];
  externalRelationship?: object;
  relatedUserIds?: (number | string)[];
  externalUserEntityRelIdList?: (number | string)[];
  externalCompanyEntityRelIdList?: (number | string)[];
};

export type PlantListQuery = {
  page: number;
  size: number;
  'order.direction': 'ASC' | 'DESC';
  'order.property': string;
};

type Reading = number | string | null;

/** A plant in the search results. The service omits values that it does not have. */
export type PlantSearchItem = {
  station?: {
    id: PlantId;
    name?: string;
    type?: string;
    gridInterconnectionType?: string;
    stationImage?: string;
    locationAddress?: string;
    regionTimezone?: string;
    /** Epoch seconds. */
    lastUpdateTime?: number;
    createdDate?: number;
    networkStatus?: string;
    businessWarningStatus?: string;
    consumerWarningStatus?: string;
    installedCapacity?: Reading;
    generationPower?: Reading;
    generationValue?: Reading;
    generationMonth?: Reading;
    generationYear?: Reading;
    generationTotal?: Reading;
    generationUploadTotalOffset?: Reading;
    generationCapacity?: Reading;
    fullPowerHoursDay?: Reading;
    prYesterday?: Reading;
  };
  following?: boolean;
  tags?: PlantTag[];
};

const {MAINTAIN} = ApiConfig.NGINX;
const OPERATING = `${MAINTAIN}/operating/station`;
const FOLLOWED = `${MAINTAIN}/station/follow`;

const search =
  (address: string) => (query: PlantListQuery, body: PlantFilterBody, handlers?: ErrorHandlers) =>
    postWithParams(OPERATING + address, query, body, {...handlers, expect: expectPage<PlantSearchItem>});

export const requestPlantList = search('/v2/search');
export const requestPlantList4Search = search('/v2/simple/search');

type PlantConditions = Omit<PlantFilterBody, 'station'> & StationFilter & {station?: StationFilter};

/**
 * Builds the request body of a search. The conditions for the plant's own data can be passed one by one, or as a
 * complete `station` record that is sent unchanged.
 */
const buildFilterBody = ({
  station,
  following,
  tagIds = [],
  relatedUserIds = [],
  externalUserEntityRelIdList = [],
  externalCompanyEntityRelIdList = [],
  externalRelationship: _unused,
  ...conditions
}: PlantConditions): PlantFilterBody => ({
  tagIds,
  relatedUserIds,
  externalUserEntityRelIdList,
  externalCompanyEntityRelIdList,
  following,
  station: station ?? {
    name: '',
    powerTypeList: getPlantEnergyFilterList(),
    region: anyRegionFilter,
    ...conditions,
  },
});

/**
 * Counts the plants by status. The status filters are ignored, because they would exclude the other statuses from the
 * count.
 */
export const getPlantListStatusCountInfo = ({
  networkStatus: _network,
  warningStatus: _warning,
  ...conditions
}: PlantConditions = {}) =>
  post(`${OPERATING}/v2/status/counting`, buildFilterBody(conditions), {
    expect: expectRecord<Record<string, number>>,
  });

export const getPlantList2 = (
  {
    page = 1,
    size = ApiConfig.DEFAULT_LIST_PAGE_SIZE,
    direction = 'ASC',
    property = 'name',
  }: {page?: number; size?: number; direction?: 'ASC' | 'DESC'; property?: string} = {},
  conditions: PlantConditions = {},
) =>
  requestPlantList(
    {page, size, 'order.direction': direction, 'order.property': property},
    buildFilterBody(conditions),
  );

/** Returns the latest alert of each plant. */
export const requestLatestAlert4Plant = ({
  stationIds,
  lan = getLanguageCode4API(),
  ...handlers
}: ErrorHandlers & {stationIds: PlantId[]; lan?: string}) =>
  post(
    `${OPERATING}/alert/lastest/list`,
    {stationIds, lan},
    {...handlers, expect: expectList<LatestPlantAlert>},
  );

type Plants = ErrorHandlers & {plantIds: PlantId[]};

export const addAttentionPlant = ({plantIds, ...handlers}: Plants) => post(FOLLOWED, plantIds, handlers);
export const deleteAttentionPlant = ({plantIds, ...handlers}: Plants) => remove(FOLLOWED, plantIds, handlers);
