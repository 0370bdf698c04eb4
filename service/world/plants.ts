import type {Device} from './devices/devices';
import type {ScriptedIncident} from './devices/incidents';
import type {UserOrOrganisation} from './people';
import type {Position} from './sun';
import {isTimeZone} from './time';

/** The three records of a plant. Clients may store any fields in them. */
export type PlantRecord = {
  station: Record<string, unknown>;
  finance: Record<string, unknown>;
  metering: Record<string, unknown>;
};

export type PlantPicture = {id: number; name: string; description: string; url: string};

export type Plant = PlantRecord & {
  id: number;
  owner: UserOrOrganisation;
  /** The relations through which others may see the plant. */
  relationIds: number[];
  /** Members who are assigned to the plant, by the owner or by an organisation that may see it. */
  memberIds: number[];
  /** Accounts that follow the plant. */
  followerIds: number[];
  tagIds: number[];
  /**
   * To change the devices, assign a new list instead of changing this one, because calculated energies are cached for
   * each list.
   */
  devices: Device[];
  scriptedIncident?: ScriptedIncident;
  images: PlantPicture[];
  authOpen: boolean;
};

export type PlantRegion = {timezone?: string; nationId?: number | ''} & Record<string, unknown>;

/** Creates a plant with default values for everything that is not given. */
export const createPlant = (given: Partial<Plant> & {id: number; owner: UserOrOrganisation}): Plant => ({
  station: {},
  finance: {},
  metering: {},
  relationIds: [],
  memberIds: [],
  followerIds: [],
  tagIds: [],
  devices: [],
  images: [],
  authOpen: true,
  ...given,
});

/**
 * Converts a field of a record to a number. Clients send numbers as strings, and missing ones as `null` or an empty
 * string.
 */
const toNumber = (fallback: number, value: unknown) =>
  value === null || value === '' || !Number.isFinite(Number(value)) ? fallback : Number(value);

export type PlantLocation = {position: Position; zone: string; capacity: number};

/**
 * Returns the position, time zone and capacity (in kWp) of a plant, with default values for what its records lack.
 */
export function getPlantLocation({station}: Plant): PlantLocation {
  const {timezone = ''} = (station.region ?? {}) as PlantRegion;
  const {lat, lng} = (station.location ?? {}) as {lat?: number | string | null; lng?: number | string | null};
  return {
    position: {latitude: toNumber(50, lat), longitude: toNumber(10, lng)},
    // Clients use this time zone, too, if a plant has none.
    zone: timezone && isTimeZone(timezone) ? timezone : 'PRC',
    capacity: toNumber(0, station.installedCapacity),
  };
}
