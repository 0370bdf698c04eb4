/** Everything that one data centre holds. It lives in memory and starts from the demonstration data. */
import {
  createAccounts,
  createDepartments,
  createMemberships,
  createOrganisations,
  createRelations,
} from './people';
import {createPlants} from './demonstrationPlants';
import {createFirmware} from './devices/firmware';
import {createTags} from './tags';
import {createRoles} from './roles';
import {createSelfChecks} from './selfChecks';

export const dataCentres = ['CHINA', 'FOREIGN_1'] as const;
export type DataCentre = (typeof dataCentres)[number];

/** What a token opens: an account, seen by itself or as a member of an organisation. */
export type Session = {accountId: number; organisationId?: number};

export type SentCode = {to: string; purpose: string; code: string; sentAt: number};

export type Upload = {type: string; bytes: Uint8Array<ArrayBuffer>};

/** How alerts of one level are told to people. Clients keep more in it. */
export type NotificationRule = {level: number; receive: number} & Record<string, unknown>;

/** `now` is the clock by which everything in it goes, in milliseconds. */
export function createWorld(dataCentre: DataCentre, plantCount: number, now: () => number) {
  const begin = Math.floor(now() / 1000);
  const plants = createPlants(plantCount, begin);
  let lastId = 100_000;
  return {
    dataCentre,
    now,
    accounts: createAccounts(),
    organisations: createOrganisations(),
    departments: createDepartments(),
    memberships: createMemberships(),
    roles: createRoles(),
    relations: createRelations(),
    plants,
    selfChecks: createSelfChecks(plants, begin),
    firmware: createFirmware(begin * 1000),
    tags: createTags(),
    /** The device libraries of the organisations. */
    devices: [] as {id: number; organisationId: number}[],
    /** By the kind and id of whoever has changed them. */
    notificationRules: new Map<string, NotificationRule[]>(),
    sessions: new Map<string, Session>(),
    codes: [] as SentCode[],
    uploads: new Map<string, Upload>(),
    /** Ids of new things lie above those of the demonstration data. */
    nextId: () => ++lastId,
  };
}

export type World = ReturnType<typeof createWorld>;
