/** The place that is being chosen for a plant, in decimal degrees. */
export type ChosenPlace = {
  longitude?: number;
  latitude?: number;
  address: string;
  /** It was chosen on the map, which shows it already. */
  isOnMap?: boolean;
};

/** What comes from outside may be a text, or no number at all. */
export const toDegrees = (value: unknown): number | undefined =>
  value === '' || value === null || !Number.isFinite(Number(value)) ? undefined : Number(value);

/** The fields that are there, ready to go over those of a place. */
export function knownFields(place: {longitude?: unknown; latitude?: unknown; address?: unknown}) {
  const fields = {
    longitude: toDegrees(place.longitude),
    latitude: toDegrees(place.latitude),
    address: typeof place.address === 'string' && place.address !== '' ? place.address : undefined,
  };
  return Object.fromEntries(
    Object.entries(fields).filter(([, value]) => value !== undefined),
  ) as Partial<ChosenPlace>;
}
