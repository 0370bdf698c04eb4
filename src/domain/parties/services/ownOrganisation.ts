/** The organisation for which the user is signed in. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {get, post, type ErrorHandlers} from '@/foundation/http/client';
import {listWith, recordOf, recordWithLists} from '@/foundation/http/expectations';
import {path} from '@/foundation/http/path';
import {getLanguageCode4API} from '@/foundation/i18n/i18n';
import type {Organization, OrganizationName} from '@/store/slices/mine';
import type {EntityRel} from './roleService';
import type {InLanguage} from './signedInUser';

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

/** Without its own record an organisation could not be saved again. */
function ownOrganisation(answer: unknown): OwnOrganisation {
  const organisation = recordWithLists<OwnOrganisation>('nameList')(answer);
  return {...organisation, org: recordOf<Organization>(organisation.org)};
}

/** `parentId` is 0 at the top. */
export type Department = {id: number; parentId: number; name: string; userCount: number};

const {USER} = ApiConfig.NGINX;

export const getUserOrgInfo = ({
  language = getLanguageCode4API(),
  version = '1.0',
  ...handlers
}: InLanguage & {version?: string} = {}) =>
  get(`${USER}/acc/org`, {language, version}, {...handlers, expect: ownOrganisation});

/** The record replaces the stored one, so it must be complete. */
export const modifyUserOrgInfo = (organisation: object, handlers?: ErrorHandlers) =>
  post(`${USER}/acc/org/my`, organisation, handlers);

export const modifyUserOrgLogo = (
  {logoUrl, originalLogo}: {logoUrl: string; originalLogo: string},
  handlers?: ErrorHandlers,
) => post(`${USER}/acc/org/my/logo`, {logoUrl, originalLogo}, handlers);

/** All departments in one list, without a tree. */
export const getOrgGroupStructure = ({language = getLanguageCode4API()}: {language?: string} = {}) =>
  get(`${USER}/acc/group/structure`, {language}, {expect: listWith<Department>('id', 'name')});

export const getGroupMemberInfo = ({
  memberId,
  language = getLanguageCode4API(),
}: {
  memberId: number | string;
  language?: string;
}) => get(USER + path`/acc/org/user/${memberId}`, {language}, {expect: recordOf<object>});
