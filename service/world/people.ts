/** Accounts and organisations, and how they belong together. */
import {createHash} from 'node:crypto';
import {countries} from './countries';
import {colleagues, endUsers, partners} from './furtherPeople';

export type Account = {
  id: number;
  name: string;
  username: string;
  email: string;
  /** The calling code, as digits. */
  countryCode: string;
  phoneNumber: string;
  photo: string;
  orgPhoto: string;
  regArea: string;
  /** SHA-256 digests of the passwords, the newest first. None: registration has only begun. */
  credentials: string[];
  tempUnit: 1 | 2;
  language: string;
  hasReadPrivacyPolicy: boolean;
  /** The cards of the overview, in their order. */
  panelIds: number[];
  lastVisitTime?: number;
  lastOrganisationId?: number;
  /** Wrong passwords since the last right one. */
  failedSignIns: number;
};

export type LocalName = {language: string; name: string};

export type Organisation = {
  id: number;
  nameList: LocalName[];
  type: number;
  category: number;
  /** The parts of the service it uses, as keys joined by ",". */
  businessType: string;
  areaId: number;
  timezone: string;
  adminId: number;
  topGroupId: number;
  logo: string;
  originalLogo: string;
  createdDate: number;
  /** These two are the same for every organisation here. */
  system: string;
  operateObject: number;
};

export type Department = {id: number; organisationId: number; parentId: number; name: string};

export type Membership = {accountId: number; organisationId: number; departmentId: number; roleId: number};

/** A user or an organisation: what may own plants and have relations. */
export type Party = {kind: 'user' | 'organisation'; id: number};

/** Lets a party see the plants that another one grants it, with the rights of a role. */
export type Relation = {id: number; from: Party; to: Party; roleId: number; createdDate: number};

export const sameParty = (one: Party, other: Party) => one.kind === other.kind && one.id === other.id;

/** The password of every demonstration account. */
export const demonstrationPassword = 'Sunny-2024';

export const digest = (text: string) => createHash('sha256').update(text).digest('hex');

const allPanels = [14, 16, 15];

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
  panelIds: allPanels,
  failedSignIns: 0,
  ...given,
});

/** Numbers that no telephone has. */
const person = (id: number, name: string, username: string): Account =>
  createAccount({
    id,
    name,
    username,
    email: `${username}@vantrelo.test`,
    countryCode: '44',
    phoneNumber: `7700900${String(id).slice(-3)}`,
    regArea: 'GB',
    credentials: [digest(demonstrationPassword)],
    hasReadPrivacyPolicy: true,
  });

/** Numbers the people without a story, each group behind the one before. */
const numbered = (names: string[], firstId: number) =>
  names.map((name, index) => ({id: firstId + index, name}));
const furtherColleagues = numbered(Object.values(colleagues).flat(), 1031);
const furtherEndUsers = numbered(endUsers, 1061);
const furtherPartners = partners.map((partner, index) => ({partner, id: 511 + index, adminId: 1101 + index}));
const furtherAdmins = furtherPartners.map(({partner: [, , , name], adminId}) => ({id: adminId, name}));

/** "Tomáš Dvořák" signs in as "tomas.dvorak". */
const usernameOf = (name: string) =>
  name.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase().replace(/ /g, '.');

export const createAccounts = (): Account[] => [
  person(1001, 'Elena Marsh', 'owner'),
  person(1002, 'Jonas Feld', 'installer'),
  person(1003, 'Mei Tanaka', 'group'),
  person(1011, 'Amir Rahal', 'amir'),
  person(1012, 'Clara Novak', 'clara'),
  person(1013, 'Diego Prieto', 'diego'),
  person(1014, 'Freya Holm', 'freya'),
  person(1015, 'Hugo Laurent', 'hugo'),
  person(1021, 'Ines Duarte', 'ines'),
  person(1022, 'Karl Brandt', 'karl'),
  person(1023, 'Lucia Ferri', 'lucia'),
  ...[...furtherColleagues, ...furtherEndUsers, ...furtherAdmins].map(({id, name}) =>
    person(id, name, usernameOf(name)),
  ),
];

const foundedIn2021 = Date.parse('2021-03-01T09:00:00Z');

export const sameForAll = {system: 'Vantrelo', operateObject: 1};

const organisation = (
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
  ...sameForAll,
});

const germany = {areaId: 81, timezone: 'Europe/Berlin'};
const italy = {areaId: 107, timezone: 'Europe/Rome'};
const china = {areaId: 44, timezone: 'PRC'};

const placeIn = (country: string) => {
  const {id = 0, timezone = ''} = countries.find(({code}) => code === country) ?? {};
  return {areaId: id, timezone};
};

export const createOrganisations = (): Organisation[] => [
  organisation(501, {en: 'Feld Solar', zh: '菲尔德光伏'}, 1, germany, 1002),
  organisation(502, {en: 'Tanaka Energy', zh: '田中能源'}, 5, china, 1003),
  organisation(503, {en: 'Lago Rooftops', zh: '拉戈屋顶电站'}, 3, italy, 1011, '1,2,5'),
  organisation(504, {en: 'Northlight Service', zh: '北光运维'}, 2, germany, 1014, '1,2,6'),
  ...furtherPartners.map(({partner: [name, country, category], id, adminId}) =>
    organisation(id, {en: name}, category, placeIn(country), adminId),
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

const member = (accountId: number, departmentId: number, roleId: number): Membership => ({
  accountId,
  organisationId: Math.floor(departmentId / 10),
  departmentId,
  roleId,
});

export const createMemberships = (): Membership[] => [
  member(1002, 5010, 1),
  member(1012, 5011, 101),
  member(1013, 5012, 7),
  member(1015, 5013, 2),
  // The account with three organisations has another role in each.
  member(1003, 5020, 1),
  member(1003, 5030, 6),
  member(1003, 5040, 2),
  member(1011, 5030, 1),
  member(1014, 5040, 1),
  ...furtherColleagues.map(({id, name}) => {
    const [department] = Object.entries(colleagues).find(([, names]) => names.includes(name)) ?? [];
    return member(id, Number(department), id % 4 === 0 ? 11 : 7);
  }),
  ...furtherPartners.map(({id, adminId}) => member(adminId, id * 10, 1)),
];

export const createRelations = (): Relation[] => [
  relation(701, {kind: 'organisation', id: 501}, {kind: 'user', id: 1001}, 9),
  relation(702, {kind: 'organisation', id: 501}, {kind: 'user', id: 1021}, 3),
  relation(703, {kind: 'organisation', id: 501}, {kind: 'organisation', id: 504}, 10),
  relation(704, {kind: 'organisation', id: 502}, {kind: 'organisation', id: 501}, 100),
  relation(705, {kind: 'user', id: 1001}, {kind: 'organisation', id: 501}, 4),
  ...furtherEndUsers.map(({id}) =>
    relation(id - 300, {kind: 'organisation', id: 501}, {kind: 'user', id}, id % 2 ? 9 : 3),
  ),
  ...furtherPartners.map(({id}) =>
    relation(id + 300, {kind: 'organisation', id: 501}, {kind: 'organisation', id}, id % 2 ? 10 : 100),
  ),
];

function relation(id: number, from: Party, to: Party, roleId: number): Relation {
  return {id, from, to, roleId, createdDate: foundedIn2021 + id};
}
