/**
 * Requests for relations. A relation connects the user's account or organisation with another user or organisation,
 * and its role says what they may do with shared plants.
 */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {type ErrorHandlers, get, post, postWithParams, remove} from '@/foundation/http/client';
import {expectNumber} from '@/foundation/http/expectations';
import {path} from '@/foundation/http/path';
import {getLanguageCode4API} from '@/foundation/i18n/i18n';
import {buildPageParams, type PageRequest} from './buildPageParams';
import type {RoleId} from './roles';

export type EntityId = number | string;

/** A relation and its role. */
export type EntityRel = {id: number; roleId?: number; roleName?: string};

type RelatedSearch = PageRequest & {
  /** Part of the name of the related user or organisation. */
  keyword?: string;
  language?: string;
};

const {USER} = ApiConfig.NGINX;
const latestFirst = {
  direction: ApiConfig.SORT_DIRECTION.DESC,
  property: ApiConfig.SORT_PROPERTY.CREATED_DATE,
};

type Target = 'target-personal' | 'target-org';

/** Creates a relation and returns its id. */
const createAddRequest =
  (target: Target) =>
  ({roleId, targetEntityId}: {roleId: RoleId; targetEntityId: EntityId}, handlers?: ErrorHandlers) =>
    post(`${USER}/acc/entity-rel/${target}`, {roleId, targetEntityId}, {...handlers, expect: expectNumber});

const createModifyRequest =
  (target: Target) =>
  ({relationId, roleId}: {relationId: EntityId; roleId: RoleId}, handlers?: ErrorHandlers) =>
    postWithParams(USER + path`/acc/entity-rel/${target}/${relationId}`, {roleId}, {}, handlers);

const createRemoveRequest =
  (target: Target) =>
  ({relationId}: {relationId: EntityId}) =>
    remove(USER + path`/acc/entity-rel/${target}/${relationId}`, {});

const createListRequest =
  (target: Target) =>
  ({keyword, language = getLanguageCode4API(), ...page}: RelatedSearch = {}) =>
    get(`${USER}/acc/entity-rels/${target}`, {
      targetEntityName: keyword,
      language,
      ...buildPageParams({...latestFirst, ...page}),
    });

export const addRelationTargetPerson = createAddRequest('target-personal');
export const modifyRelationTargetPerson = createModifyRequest('target-personal');
export const removeRelationTargetPerson = createRemoveRequest('target-personal');
export const getRelatedUserList = createListRequest('target-personal');

export const addRelationTargetBusiness = createAddRequest('target-org');
export const modifyRelationTargetBusiness = createModifyRequest('target-org');
export const removeRelationTargetBusiness = createRemoveRequest('target-org');
export const getRelatedBusinessList = createListRequest('target-org');
