/** Requests for finding users and organisations with which a plant can be shared, and for creating new ones. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {type ErrorHandlers, get, post} from '@/foundation/http/client';
import {expectNumber, expectPage} from '@/foundation/http/expectations';
import {getLanguageCode4API} from '@/foundation/i18n/i18n';
import type {OrganizationName, OrgListEntry, UserInfo} from '@/store/slices/mine';
import {buildPageParams, type PageRequest} from './buildPageParams';
import type {PlantMember} from './plantRelations';
import type {EntityId, EntityRel} from './relations';
import type {RoleId} from './roles';

/** A user in the search results. `entityRel` is set if the user already has a relation with the signed-in account. */
export type UserSearchItem = {
  userInfo: Pick<UserInfo, 'id' | 'name' | 'email' | 'countryCode' | 'phoneNumber' | 'photo'>;
  entityRel?: EntityRel;
};
/**
 * An organisation in the search results, with its administrator. `entityRel` is set if the organisation already has a
 * relation with the signed-in account.
 */
export type BusinessSearchItem = {
  org: OrgListEntry['org'] & {areaId?: EntityId; timezone?: string};
  entityRel?: EntityRel;
  adminName?: string;
  adminEmail?: string;
  adminCountryCode?: string;
  adminPhoneNumber?: string;
};

type Search = PageRequest & ErrorHandlers & {keyword?: string; language?: string};

type NewAccount = {
  email?: string;
  phoneNumber?: string;
  countryCode?: string;
  name: string;
  username?: string;
  /** The SHA-256 digest of the password. */
  password: string;
};

type OrganisationData = {
  nameList: OrganizationName[];
  businessType: EntityId;
  businessCategory: EntityId;
  areaId: EntityId;
  timezone: string;
  logo?: string;
};

const {USER} = ApiConfig.NGINX;
const system = ApiConfig.SYSTEM.SYSTEM_NAME;

const buildSearchParams = ({keyword, language = getLanguageCode4API(), ...page}: Search) => ({
  keyword,
  language,
  ...buildPageParams(page),
});
const pickErrorHandlers = ({errorHandler, fetchErrorHandler}: Search) => ({errorHandler, fetchErrorHandler});

export const getExistedUserList = ({keywordType = '0', ...search}: Search & {keywordType?: string} = {}) =>
  get(
    `${USER}/acc/users`,
    {keywordType, ...buildSearchParams(search)},
    {...pickErrorHandlers(search), expect: expectPage<UserSearchItem>},
  );

export const getExistedBusinessList = ({
  areaId,
  type,
  category,
  needStatisticsFlag = false,
  ...search
}: Search & {
  areaId?: EntityId;
  type?: EntityId;
  category?: EntityId;
  needStatisticsFlag?: boolean;
} = {}) =>
  get(
    `${USER}/acc/orgs`,
    {
      areaId,
      type,
      category,
      needStatisticsFlag,
      ...buildSearchParams(search),
    },
    {...pickErrorHandlers(search), expect: expectPage<BusinessSearchItem>},
  );

/** Returns the members of a department of the user's organisation, or of all departments without `selectGroupId`. */
export const getGroupMemberList = ({
  selectGroupId,
  roleId,
  name,
  size = 9999,
  direction = ApiConfig.SORT_DIRECTION.DESC,
  ...page
}: PageRequest & {selectGroupId?: EntityId; roleId?: RoleId; name?: string} = {}) =>
  get(
    `${USER}/acc/org/users`,
    {
      selectGroupId,
      roleId,
      name,
      ...buildPageParams({size, direction, ...page}),
    },
    {expect: expectPage<PlantMember>},
  );

/** Creates a user and returns the new id. */
export const addNewUser = (
  {email, phoneNumber, countryCode, name, username = '', password}: NewAccount,
  handlers?: ErrorHandlers,
) =>
  post(
    `${USER}/acc/user`,
    {
      credential: password,
      userInfo: {email, phoneNumber, countryCode, name, username, system},
    },
    {...handlers, expect: expectNumber},
  );

/** Creates an organisation with an existing user as its administrator. */
export const addNewOrg = ({
  adminId,
  nameList,
  businessType,
  businessCategory,
  areaId,
  timezone,
  logo = '',
}: OrganisationData & {adminId: EntityId}) =>
  post(`${USER}/acc/org`, {
    nameList,
    org: {adminId, type: businessType, areaId, timezone, logo, category: businessCategory, system},
  });

/**
 * Creates an organisation, its administrator and a relation with the signed-in account. Returns the id of the
 * relation.
 */
export const addNewOrgAndRole = (
  {
    roleId,
    email,
    countryCode,
    phoneNumber,
    name,
    username = '',
    password,
    photo = '',
    nameList,
    businessType,
    businessCategory,
    areaId,
    timezone,
    logo = '',
  }: NewAccount & OrganisationData & {roleId: RoleId; photo?: string},
  handlers?: ErrorHandlers,
) =>
  post(
    `${USER}/acc/entity-rel/org`,
    {
      roleId,
      email,
      countryCode,
      phoneNumber,
      name,
      username,
      credential: password,
      photo,
      orgNameList: nameList,
      orgType: businessType,
      orgAreaId: areaId,
      orgTimezone: timezone,
      category: businessCategory,
      orgLogo: logo,
      system,
    },
    {...handlers, expect: expectNumber},
  );
