/** Plants found, counted and followed. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {getPlantEnergyFilterList} from '@/foundation/enums';
import {post, postWithParams, remove, type ErrorHandlers} from '@/foundation/http/client';
import {listOf, pageOf, recordOf} from '@/foundation/http/expectations';
import {getLanguageCode4API} from '@/foundation/i18n/i18n';
import type {LatestPlantAlert, PlantId, PlantTag} from '@/store/records/plantListRecord';
import {anyRegion, type PlantRegion} from './plantRegion';

/** What is true of the plant itself. */
export type StationFilter = {
  name?: string;
  region?: PlantRegion;
  powerTypeList?: string[];
  type?: string;
  gridInterconnectionType?: string;
  /** kWp, with a decimal point. */
  minInstalledCapacity?: string;
  maxInstalledCapacity?: string;
  /** Whether it produces. */
  operating?: boolean;
  networkStatus?: string;
  warningStatus?: string;
  /** 0 for plants of the own organisation, 1 for those of others. */
  stationSource?: number;
};

export type PlantFilterBody = {
  station?: StationFilter;
  /** The list sends it as text, everything else as a flag. */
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

/** A plant as a search finds it. Whatever the service does not know is missing. */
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
    postWithParams(OPERATING + address, query, body, {...handlers, expect: pageOf<PlantSearchItem>});

export const requestPlantList = search('/v2/search');
export const requestPlantList4Search = search('/v2/simple/search');

type PlantQuestion = Omit<PlantFilterBody, 'station'> & StationFilter & {station?: StationFilter};

/** The conditions by name, or a record of them that goes as it is. */
const filterBodyOf = ({
  station,
  following,
  tagIds = [],
  relatedUserIds = [],
  externalUserEntityRelIdList = [],
  externalCompanyEntityRelIdList = [],
  externalRelationship: _unused,
  ...conditions
}: PlantQuestion): PlantFilterBody => ({
  tagIds,
  relatedUserIds,
  externalUserEntityRelIdList,
  externalCompanyEntityRelIdList,
  following,
  station: station ?? {name: '', powerTypeList: getPlantEnergyFilterList(), region: anyRegion, ...conditions},
});

/** The states are what is counted, so they do not narrow the count. */
export const getPlantListStatusCountInfo = ({
  networkStatus: _network,
  warningStatus: _warning,
  ...question
}: PlantQuestion = {}) =>
  post(`${OPERATING}/v2/status/counting`, filterBodyOf(question), {expect: recordOf<Record<string, number>>});

export const getPlantList2 = (
  {
    page = 1,
    size = ApiConfig.DEFAULT_LIST_PAGE_SIZE,
    direction = 'ASC',
    property = 'name',
  }: {page?: number; size?: number; direction?: 'ASC' | 'DESC'; property?: string} = {},
  question: PlantQuestion = {},
) =>
  requestPlantList(
    {page, size, 'order.direction': direction, 'order.property': property},
    filterBodyOf(question),
  );

export const requestLatestAlert4Plant = ({
  stationIds,
  lan = getLanguageCode4API(),
  ...handlers
}: ErrorHandlers & {stationIds: PlantId[]; lan?: string}) =>
  post(`${OPERATING}/alert/lastest/list`, {stationIds, lan}, {...handlers, expect: listOf<LatestPlantAlert>});

type Plants = ErrorHandlers & {plantIds: PlantId[]};

export const addAttentionPlant = ({plantIds, ...handlers}: Plants) => post(FOLLOWED, plantIds, handlers);
export const deleteAttentionPlant = ({plantIds, ...handlers}: Plants) => remove(FOLLOWED, plantIds, handlers);
