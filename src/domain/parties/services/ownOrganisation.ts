/** Requests for the user's current organisation. Users can belong to several, and switch between them. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {type ErrorHandlers, get, post} from '@/foundation/http/client';
import {expectListWith, expectRecord, expectRecordWithLists} from '@/foundation/http/expectations';
import {path} from '@/foundation/http/path';
import {getLanguageCode4API} from '@/foundation/i18n/i18n';
import type {Organization, OrganizationName} from '@/store/slices/mine';
import type {EntityRel} from './roleService';
import type {LocalizedRequest} from './signedInUser';

export type OwnOrganisation = {
  org: Organization;
  nameList: OrganizationName[];
  memberCount: number;
  entityRel?: EntityRel;
  adminName?: string;
  adminUsername?: string;
  adminCountryCode?: string;
  adminPhoneNumber?: string;
  adminEmail?: string;
  adminLastVisitTime?: number;
};

/** Rejects a response without `org`. The organisation is always saved as a whole, which is impossible without `org`. */
function expectOwnOrganisation(response: unknown): OwnOrganisation {
  const organisation = expectRecordWithLists<OwnOrganisation>('nameList')(response);
  return {...organisation, org: expectRecord<Organization>(organisation.org)};
}

/** A department. `parentId` is 0 if it has no parent department. */
export type Department = {id: number; parentId: number; name: string; userCount: number};

const {USER} = ApiConfig.NGINX;

export const getUserOrgInfo = ({
  language = getLanguageCode4API(),
  version = '1.0',
  ...handlers
}: LocalizedRequest & {version?: string} = {}) =>
  get(`${USER}/acc/org`, {language, version}, {...handlers, expect: expectOwnOrganisation});

/** Replaces the stored record, so `organisation` must be complete. */
export const modifyUserOrgInfo = (organisation: object, handlers?: ErrorHandlers) =>
  post(`${USER}/acc/org/my`, organisation, handlers);

export const modifyUserOrgLogo = (
  {logoUrl, originalLogo}: {logoUrl: string; originalLogo: string},
  handlers?: ErrorHandlers,
) => post(`${USER}/acc/org/my/logo`, {logoUrl, originalLogo}, handlers);

/** Returns all departments as a flat list. */
export const getOrgGroupStructure = ({language = getLanguageCode4API()}: {language?: string} = {}) =>
  get(`${USER}/acc/group/structure`, {language}, {expect: expectListWith<Department>('id', 'name')});

export const getGroupMemberInfo = ({
  memberId,
  language = getLanguageCode4API(),
}: {
  memberId: number | string;
  language?: string;
}) => get(USER + path`/acc/org/user/${memberId}`, {language}, {expect: expectRecord<object>});
