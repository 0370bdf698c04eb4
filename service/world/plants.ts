/** Power plants, who owns them and whom they are granted to. */
import type {Device} from './devices/devices';
import type {StandingTrouble} from './devices/troubles';
import type {Party} from './people';
import type {Position} from './sun';
import {isZone} from './time';

/** The three records of a plant, with whatever else clients keep in them. */
export type PlantRecord = {
  station: Record<string, unknown>;
  finance: Record<string, unknown>;
  metering: Record<string, unknown>;
};

export type PlantPicture = {id: number; name: string; description: string; url: string};

export type Plant = PlantRecord & {
  id: number;
  owner: Party;
  /** The relations through which others see it. */
  relationIds: number[];
  /** Accounts that look after it, for the owner or for an organisation to which it is granted. */
  memberIds: number[];
  /** Accounts that follow it. */
  followerIds: number[];
  tagIds: number[];
  /** Whoever changes them makes a new list: what is worked out from a list is kept with it. */
  devices: Device[];
  standing?: StandingTrouble;
  images: PlantPicture[];
  authOpen: boolean;
};

export type PlantRegion = {timezone?: string; nationId?: number | ''} & Record<string, unknown>;

/** A plant of which nothing is known but its records. */
export const createPlant = (given: Partial<Plant> & {id: number; owner: Party}): Plant => ({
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

/** Clients send numbers as text, and nothing as null or an empty text. */
const numberOr = (otherwise: number, value: unknown) =>
  value === null || value === '' || !Number.isFinite(Number(value)) ? otherwise : Number(value);

export type PlantPlace = {position: Position; zone: string; capacity: number};

/** Where a plant stands, what clocks show there, and its size in kWp. People may leave out any of it. */
export function placeOf({station}: Plant): PlantPlace {
  const {timezone = ''} = (station.region ?? {}) as PlantRegion;
  const {lat, lng} = (station.location ?? {}) as {lat?: number | string | null; lng?: number | string | null};
  return {
    position: {latitude: numberOr(50, lat), longitude: numberOr(10, lng)},
    // Without a zone clients take the clocks of the service.
    zone: timezone && isZone(timezone) ? timezone : 'PRC',
    capacity: numberOr(0, station.installedCapacity),
  };
}
