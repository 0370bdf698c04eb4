/** Relations: with whom the user or the user's organisation may share plants, and in which role. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {get, post, postWithParams, remove, type ErrorHandlers} from '@/foundation/http/client';
import {number} from '@/foundation/http/expectations';
import {path} from '@/foundation/http/path';
import {getLanguageCode4API} from '@/foundation/i18n/i18n';
import {pageFields, type PageRequest} from './pageFields';
import type {RoleId} from './roles';

export type EntityId = number | string;

/** A relation as its two parties see it. */
export type EntityRel = {id: number; roleId?: number; roleName?: string};

type RelatedSearch = PageRequest & {
  /** Matches names. */
  keyword?: string;
  language?: string;
};

const {USER} = ApiConfig.NGINX;
const latestFirst = {
  direction: ApiConfig.SORT_DIRECTION.DESC,
  property: ApiConfig.SORT_PROPERTY.CREATED_DATE,
};

type Target = 'target-personal' | 'target-org';

/** Answers the id of the new relation. */
const addRelation =
  (target: Target) =>
  ({roleId, targetEntityId}: {roleId: RoleId; targetEntityId: EntityId}, handlers?: ErrorHandlers) =>
    post(`${USER}/acc/entity-rel/${target}`, {roleId, targetEntityId}, {...handlers, expect: number});

const modifyRelation =
  (target: Target) =>
  ({relationId, roleId}: {relationId: EntityId; roleId: RoleId}, handlers?: ErrorHandlers) =>
    postWithParams(USER + path`/acc/entity-rel/${target}/${relationId}`, {roleId}, {}, handlers);

const removeRelation =
  (target: Target) =>
  ({relationId}: {relationId: EntityId}) =>
    remove(USER + path`/acc/entity-rel/${target}/${relationId}`, {});

const getRelatedList =
  (target: Target) =>
  ({keyword, language = getLanguageCode4API(), ...page}: RelatedSearch = {}) =>
    get(`${USER}/acc/entity-rels/${target}`, {
      targetEntityName: keyword,
      language,
      ...pageFields({...latestFirst, ...page}),
    });

export const addRelationTargetPerson = addRelation('target-personal');
export const modifyRelationTargetPerson = modifyRelation('target-personal');
export const removeRelationTargetPerson = removeRelation('target-personal');
export const getRelatedUserList = getRelatedList('target-personal');

export const addRelationTargetBusiness = addRelation('target-org');
export const modifyRelationTargetBusiness = modifyRelation('target-org');
export const removeRelationTargetBusiness = removeRelation('target-org');
export const getRelatedBusinessList = getRelatedList('target-org');
