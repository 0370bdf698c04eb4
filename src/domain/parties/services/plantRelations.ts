/**
 * Requests that list, add and remove those who have access to a plant: related users, related organisations, and
 * members of the user's own organisation.
 */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {type ErrorHandlers, get, post, remove} from '@/foundation/http/client';
import {expectPage} from '@/foundation/http/expectations';
import {path} from '@/foundation/http/path';
import {getLanguageCode4API} from '@/foundation/i18n/i18n';
import type {PlantBusinessRelation, PlantMember, PlantUserRelation} from '@/store/records/plantAccess';
import type {EntityId} from './relations';

export type {PlantMember};

type PlantId = number | string;
type PlantListRequest = ErrorHandlers & {
  plantId: PlantId;
  page?: number;
  size?: number;
  language?: string;
};

const STATION = `${ApiConfig.NGINX.MAINTAIN}/station`;

const createListRequest =
  <Item extends object>(endpoint: string) =>
  ({
    plantId,
    page = 1,
    size = ApiConfig.DEFAULT_LIST_PAGE_SIZE,
    language = getLanguageCode4API(),
    ...handlers
  }: PlantListRequest) =>
    get(
      STATION + path`/${plantId}` + endpoint,
      {page, size, language},
      {...handlers, expect: expectPage<Item>},
    );

export const getPlantRelatedUserList = createListRequest<PlantUserRelation>('/queryRelated/users');
export const getPlantRelatedBusinessList =
  createListRequest<PlantBusinessRelation>('/queryRelated/businesses');
export const getPlantRelatedMemberList = createListRequest<PlantMember>('/assignment/member');

type Grant = {stationIdList: PlantId[]; entityRelIdList: EntityId[]};

export const addPlantRelatedUser = ({stationIdList, entityRelIdList}: Grant, handlers?: ErrorHandlers) =>
  post(`${STATION}/addRelated/user`, {stationIdList, entityRelIdList}, handlers);

export const addPlantRelatedBusiness = ({stationIdList, entityRelIdList}: Grant, handlers?: ErrorHandlers) =>
  post(`${STATION}/addRelated/business`, {stationIdList, entityRelIdList}, handlers);

export const addPlantRelatedMember = (
  {stationIds, watcherIds}: {stationIds: PlantId[]; watcherIds: EntityId[]},
  handlers?: ErrorHandlers,
) => post(`${STATION}/assignment/member`, {stationIds, watcherIds}, handlers);

/** `entityId` is the id of the relation, not of the user or organisation. */
type Removal = {plantId: PlantId; entityId: EntityId};

export const removePlantRelatedUser = ({plantId, entityId}: Removal, handlers?: ErrorHandlers) =>
  remove(STATION + path`/${plantId}/deleteRelated/user/${entityId}`, {}, handlers);

export const removePlantRelatedBusiness = ({plantId, entityId}: Removal, handlers?: ErrorHandlers) =>
  remove(STATION + path`/${plantId}/deleteRelated/business/${entityId}`, {}, handlers);

export const removePlantRelatedMember = (
  {plantId, userId}: {plantId: PlantId; userId: EntityId},
  handlers?: ErrorHandlers,
) => remove(STATION + path`/${plantId}/assignment/member/${userId}`, {}, handlers);
