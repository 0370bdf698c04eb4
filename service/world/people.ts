/** Accounts, organisations, memberships and relations, with their demonstration data. */
import {createHash} from 'node:crypto';
import {countries} from './countries';
import {extraEndUsers, extraMembers, extraOrganisations} from './extraUsersAndOrganisations';

export type Account = {
  id: number;
  name: string;
  username: string;
  email: string;
  /** Calling code without `+`, such as `49`. */
  countryCode: string;
  /**
   * The number without its calling code. Sign-in by phone compares `countryCode` and `phoneNumber`
   * joined, such as `447700900001` for account 1001.
   */
  phoneNumber: string;
  photo: string;
  orgPhoto: string;
  regArea: string;
  /**
   * SHA-256 hashes of the current and earlier passwords, the newest first. Empty until the registration is
   * complete.
   */
  credentials: string[];
  tempUnit: 1 | 2;
  language: string;
  hasReadPrivacyPolicy: boolean;
  /** The cards of the overview page, in display order. */
  panelIds: number[];
  /**
   * This and `lastOrganisationId` have no default in `createAccount`, so they are undefined on a
   * new account unless given.
   */
  lastVisitTime?: number;
  lastOrganisationId?: number;
  /** Number of wrong passwords since the last successful sign-in or password change. */
  failedSignIns: number;
};

export type LocalisedName = {language: string; name: string};

export type Organisation = {
  id: number;
  nameList: LocalisedName[];
  type: number;
  category: number;
  /** The parts of the service that the organisation uses, as comma-separated keys such as `1,2,5`. */
  businessType: string;
  areaId: number;
  timezone: string;
  adminId: number;
  topGroupId: number;
  logo: string;
  originalLogo: string;
  createdDate: number;
  /** Fixed values, see `commonOrganisationFields`. */
  system: string;
  operateObject: number;
};

/**
 * `parentId` is 0 for the root department of an organisation. Deeper ones form a chain: 5013 is
 * below 5012, which is below 5010.
 */
export type Department = {id: number; organisationId: number; parentId: number; name: string};

export type Membership = {accountId: number; organisationId: number; departmentId: number; roleId: number};

/** A user or an organisation. Both can own plants and have relations to others. */
export type UserOrOrganisation = {kind: 'user' | 'organisation'; id: number};

/** Allows `from` to share plants with `to`. The role determines what `to` may do with these plants. */
export type Relation = {
  id: number;
  from: UserOrOrganisation;
  to: UserOrOrganisation;
  roleId: number;
  createdDate: number;
};

/**
 * Compares by content, so separately built objects match. The id alone is not enough, because a
 * user and an organisation may have the same number.
 */
export const isSameUserOrOrganisation = (one: UserOrOrganisation, other: UserOrOrganisation) =>
  one.kind === other.kind && one.id === other.id;

/** The password of every demonstration account. */
export const demonstrationPassword = 'Sunny-2024';

/**
 * Gives 64 lower-case hexadecimal digits, the form that `validatePasswordHash` accepts from
 * clients, so that stored and received hashes can be compared directly.
 */
export const hashPassword = (text: string) => createHash('sha256').update(text).digest('hex');

/**
 * Accounts created without their own `panelIds` share this one array. To change the cards of an
 * account, assign a new list: changing this one in place would affect the others.
 */
const defaultPanelIds = [14, 16, 15];

/**
 * `given` is spread last, so its values win over the defaults, even a field that is explicitly
 * `undefined`. Without `credentials` the result counts as not yet registered.
 */
export const createAccount = (given: Partial<Account> & {id: number}): Account => ({
  name: '',
  username: '',
  email: '',
  countryCode: '',
  phoneNumber: '',
  photo: '',
  orgPhoto: '',
  regArea: '',
  credentials: [],
  tempUnit: 1,
  language: 'en',
  hasReadPrivacyPolicy: false,
  panelIds: defaultPanelIds,
  failedSignIns: 0,
  ...given,
});

/** Creates a demonstration account. Its phone number is from a range that is reserved for fiction. */
const buildAccount = (id: number, name: string, username: string): Account =>
  createAccount({
    id,
    name,
    username,
    email: `${username}@vantrelo.test`,
    countryCode: '44',
    phoneNumber: `7700900${String(id).slice(-3)}`,
    regArea: 'GB',
    credentials: [hashPassword(demonstrationPassword)],
    hasReadPrivacyPolicy: true,
  });

/** Gives consecutive ids to names. */
const assignIds = (names: string[], firstId: number) =>
  names.map((name, index) => ({id: firstId + index, name}));
/**
 * These lists are built once, so that accounts, memberships and relations agree on the ids.
 * Colleagues count from 1031 and must stay below 1061, where the end users begin, which leaves
 * room for 30.
 */
const furtherColleagues = assignIds(Object.values(extraMembers).flat(), 1031);
/**
 * End users must stay below 1101, where the administrators of the partners begin, which leaves
 * room for 40.
 */
const furtherEndUsers = assignIds(extraEndUsers, 1061);
/**
 * Organisation and administrator advance together: the first partner is 511 with account 1101, the
 * second is 512 with 1102.
 */
const furtherPartners = extraOrganisations.map((partner, index) => ({
  partner,
  id: 511 + index,
  adminId: 1101 + index,
}));
const furtherAdmins = furtherPartners.map(({partner: [, , , name], adminId}) => ({id: adminId, name}));

/** Returns `tomas.dvorak` for "Tomáš Dvořák". */
const createUsername = (name: string) =>
  name.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase().replace(/ /g, '.');

/**
 * User names, and the e-mail addresses made from them, are only unique if the names still differ
 * without accents and capitals. Phone numbers use the last three digits of the id, so ids 1001 and
 * 2001 would clash.
 */
export const createAccounts = (): Account[] => [
  buildAccount(1001, 'Elena Marsh', 'owner'),
  buildAccount(1002, 'Jonas Feld', 'installer'),
  buildAccount(1003, 'Mei Tanaka', 'group'),
  buildAccount(1011, 'Amir Rahal', 'amir'),
  buildAccount(1012, 'Clara Novak', 'clara'),
  buildAccount(1013, 'Diego Prieto', 'diego'),
  buildAccount(1014, 'Freya Holm', 'freya'),
  buildAccount(1015, 'Hugo Laurent', 'hugo'),
  buildAccount(1021, 'Ines Duarte', 'ines'),
  buildAccount(1022, 'Karl Brandt', 'karl'),
  buildAccount(1023, 'Lucia Ferri', 'lucia'),
  ...[...furtherColleagues, ...furtherEndUsers, ...furtherAdmins].map(({id, name}) =>
    buildAccount(id, name, createUsername(name)),
  ),
];

const foundedIn2021 = Date.parse('2021-03-01T09:00:00Z');

export const commonOrganisationFields = {system: 'Vantrelo', operateObject: 1};

/**
 * `topGroupId` is the id of the root department, by the convention that it is ten times the
 * organisation's id: 501 gives 5010. `createDepartments` must follow the same rule.
 */
const buildOrganisation = (
  id: number,
  names: Record<string, string>,
  category: number,
  place: {areaId: number; timezone: string},
  adminId: number,
  businessType = '1,2,3,4,5,6',
): Organisation => ({
  id,
  nameList: Object.entries(names).map(([language, name]) => ({language, name})),
  type: 1,
  category,
  businessType,
  ...place,
  adminId,
  topGroupId: id * 10,
  logo: '',
  originalLogo: '',
  createdDate: foundedIn2021,
  ...commonOrganisationFields,
});

const germany = {areaId: 81, timezone: 'Europe/Berlin'};
const italy = {areaId: 107, timezone: 'Europe/Rome'};
const china = {areaId: 44, timezone: 'PRC'};

/**
 * An unknown country code does not throw, but gives area 0 and an empty time zone.
 */
const getAreaAndTimezone = (country: string) => {
  const {id = 0, timezone = ''} = countries.find(({code}) => code === country) ?? {};
  return {areaId: id, timezone};
};

/**
 * Each administrator named here also needs a membership with role 1 in the root department, see
 * `createMemberships`. Further partners have only an English name and the default `businessType`.
 */
export const createOrganisations = (): Organisation[] => [
  buildOrganisation(501, {en: 'Feld Solar', zh: '菲尔德光伏'}, 1, germany, 1002),
  buildOrganisation(502, {en: 'Tanaka Energy', zh: '田中能源'}, 5, china, 1003),
  buildOrganisation(503, {en: 'Lago Rooftops', zh: '拉戈屋顶电站'}, 3, italy, 1011, '1,2,5'),
  buildOrganisation(504, {en: 'Northlight Service', zh: '北光运维'}, 2, germany, 1014, '1,2,6'),
  ...furtherPartners.map(({partner: [name, country, category], id, adminId}) =>
    buildOrganisation(id, {en: name}, category, getAreaAndTimezone(country), adminId),
  ),
];

export const createDepartments = (): Department[] => [
  {id: 5010, organisationId: 501, parentId: 0, name: 'Feld Solar'},
  {id: 5011, organisationId: 501, parentId: 5010, name: 'Installation'},
  {id: 5012, organisationId: 501, parentId: 5010, name: 'Service'},
  {id: 5013, organisationId: 501, parentId: 5012, name: 'Night shift'},
  {id: 5020, organisationId: 502, parentId: 0, name: 'Tanaka Energy'},
  {id: 5030, organisationId: 503, parentId: 0, name: 'Lago Rooftops'},
  {id: 5040, organisationId: 504, parentId: 0, name: 'Northlight Service'},
  ...furtherPartners.map(({partner: [name], id}) => ({
    id: id * 10,
    organisationId: id,
    parentId: 0,
    name,
  })),
];

/**
 * Derives the organisation by dropping the last digit of the department: 5013 gives 501. An
 * organisation can therefore have at most ten departments, such as 5010 to 5019.
 */
const buildMembership = (accountId: number, departmentId: number, roleId: number): Membership => ({
  accountId,
  organisationId: Math.floor(departmentId / 10),
  departmentId,
  roleId,
});

export const createMemberships = (): Membership[] => [
  buildMembership(1002, 5010, 1),
  buildMembership(1012, 5011, 101),
  buildMembership(1013, 5012, 7),
  buildMembership(1015, 5013, 2),
  // This account belongs to three organisations, with a different role in each.
  buildMembership(1003, 5020, 1),
  buildMembership(1003, 5030, 6),
  buildMembership(1003, 5040, 2),
  buildMembership(1011, 5030, 1),
  buildMembership(1014, 5040, 1),
  ...furtherColleagues.map(({id, name}) => {
    // Looks up the department by name, since the flattened list no longer contains it. A name
    // listed in two departments would be assigned to the first one both times.
    const [department] = Object.entries(extraMembers).find(([, names]) => names.includes(name)) ?? [];
    // The keys of `extraMembers` are department ids as text, hence the conversion. Every fourth id
    // gets role 11: 1032 does, while 1031 gets 7.
    return buildMembership(id, Number(department), id % 4 === 0 ? 11 : 7);
  }),
  ...furtherPartners.map(({id, adminId}) => buildMembership(adminId, id * 10, 1)),
];

/**
 * Relation ids are derived so that the groups stay apart: end user 1061 gets 761 and partner 511
 * gets 811. Odd and even ids alternate between two roles, so 1061 gets 9 and 1062 gets 3.
 * Relations have a direction: 701 and 705 link the same two parties in opposite ways.
 */
export const createRelations = (): Relation[] => [
  buildRelation(701, {kind: 'organisation', id: 501}, {kind: 'user', id: 1001}, 9),
  buildRelation(702, {kind: 'organisation', id: 501}, {kind: 'user', id: 1021}, 3),
  buildRelation(703, {kind: 'organisation', id: 501}, {kind: 'organisation', id: 504}, 10),
  buildRelation(704, {kind: 'organisation', id: 502}, {kind: 'organisation', id: 501}, 100),
  buildRelation(705, {kind: 'user', id: 1001}, {kind: 'organisation', id: 501}, 4),
  ...furtherEndUsers.map(({id}) =>
    buildRelation(id - 300, {kind: 'organisation', id: 501}, {kind: 'user', id}, id % 2 ? 9 : 3),
  ),
  ...furtherPartners.map(({id}) =>
    buildRelation(id + 300, {kind: 'organisation', id: 501}, {kind: 'organisation', id}, id % 2 ? 10 : 100),
  ),
];

function buildRelation(
  id: number,
  from: UserOrOrganisation,
  to: UserOrOrganisation,
  roleId: number,
): Relation {
  // Adding the id as milliseconds gives each relation its own date, in the order of the ids.
  return {id, from, to, roleId, createdDate: foundedIn2021 + id};
}
