import {
  createAccounts,
  createDepartments,
  createMemberships,
  createOrganisations,
  createRelations,
} from './people';
import {createPlants} from './demonstrationPlants';
import {createFirmwareData} from './devices/firmware';
import {createTags} from './tags';
import {createRoles} from './roles';
import {createSelfChecks} from './selfChecks';

export const dataCentres = ['CHINA', 'FOREIGN_1'] as const;
export type DataCentre = (typeof dataCentres)[number];

/** The session of a token. In the personal view it has no `organisationId`. */
export type Session = {accountId: number; organisationId?: number};

export type SentCode = {to: string; purpose: string; code: string; sentAt: number};

export type Upload = {type: string; bytes: Uint8Array<ArrayBuffer>};

/** How users are notified of alerts of one level. Clients store further fields, which are returned unchanged. */
export type NotificationRule = {level: number; receive: number} & Record<string, unknown>;

/**
 * Creates the data of one data centre from the demonstration data. They are stored only in memory. `now` returns
 * the current time in milliseconds.
 */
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
    firmware: createFirmwareData(begin * 1000),
    tags: createTags(),
    /** The device libraries of the organisations. */
    devices: [] as {id: number; organisationId: number}[],
    /** The rules of users and organisations that have changed the default ones, by keys such as `organisation 501`. */
    notificationRules: new Map<string, NotificationRule[]>(),
    sessions: new Map<string, Session>(),
    codes: [] as SentCode[],
    uploads: new Map<string, Upload>(),
    /** Returns an id for a new record that no record of the demonstration data has. */
    nextId: () => ++lastId,
  };
}

export type World = ReturnType<typeof createWorld>;
