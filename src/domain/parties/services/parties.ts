/** Users and organisations to share a plant with: those that exist, and new ones made for the purpose. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {get, post, type ErrorHandlers} from '@/foundation/http/client';
import {number, pageOf} from '@/foundation/http/expectations';
import {getLanguageCode4API} from '@/foundation/i18n/i18n';
import type {OrganizationName, OrgListEntry, UserInfo} from '@/store/slices/mine';
import {pageFields, type PageRequest} from './pageFields';
import type {PlantMember} from './plantRelations';
import type {EntityId, EntityRel} from './relations';
import type {RoleId} from './roles';

/** `entityRel` is there when the user or the organisation is related to the account already. */
export type UserSearchItem = {
  userInfo: Pick<UserInfo, 'id' | 'name' | 'email' | 'countryCode' | 'phoneNumber' | 'photo'>;
  entityRel?: EntityRel;
};
export type BusinessSearchItem = {
  org: OrgListEntry['org'] & {areaId?: EntityId; timezone?: string};
  entityRel?: EntityRel;
  adminName?: string;
  adminEmail?: string;
  adminCountryCode?: string;
  adminPhoneNumber?: string;
};

type Search = PageRequest & ErrorHandlers & {keyword?: string; language?: string};

type Person = {
  email?: string;
  phoneNumber?: string;
  countryCode?: string;
  name: string;
  username?: string;
  /** The digest of what was typed. */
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

const searchFields = ({keyword, language = getLanguageCode4API(), ...page}: Search) => ({
  keyword,
  language,
  ...pageFields(page),
});
const handlersOf = ({errorHandler, fetchErrorHandler}: Search) => ({errorHandler, fetchErrorHandler});

export const getExistedUserList = ({keywordType = '0', ...search}: Search & {keywordType?: string} = {}) =>
  get(
    `${USER}/acc/users`,
    {keywordType, ...searchFields(search)},
    {...handlersOf(search), expect: pageOf<UserSearchItem>},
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
      ...searchFields(search),
    },
    {...handlersOf(search), expect: pageOf<BusinessSearchItem>},
  );

/** The members of a department of the own organisation; of all departments without an id. */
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
      ...pageFields({size, direction, ...page}),
    },
    {expect: pageOf<PlantMember>},
  );

/** Answers the id of the new user. */
export const addNewUser = (
  {email, phoneNumber, countryCode, name, username = '', password}: Person,
  handlers?: ErrorHandlers,
) =>
  post(
    `${USER}/acc/user`,
    {
      credential: password,
      userInfo: {email, phoneNumber, countryCode, name, username, system},
    },
    {...handlers, expect: number},
  );

/** An organisation whose administrator exists already. */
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

/** An organisation, its administrator and the relation with it. Answers the id of the relation. */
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
  }: Person & OrganisationData & {roleId: RoleId; photo?: string},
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
    {...handlers, expect: number},
  );
