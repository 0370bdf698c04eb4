/** The location that the user is selecting for a plant, in decimal degrees. */
export type SelectedLocation = {
  longitude?: number;
  latitude?: number;
  address: string;
  /** True if the user has selected the location on the map, which therefore shows it already. */
  isSelectedOnMap?: boolean;
};

/** Converts a number or a text to degrees. Returns undefined for a missing or invalid value. */
export const parseDegrees = (value: unknown): number | undefined =>
  value === '' || value === null || !Number.isFinite(Number(value)) ? undefined : Number(value);

/** Returns only the fields with a valid value, so that they can be merged into a location. */
export function getValidLocationFields(place: {longitude?: unknown; latitude?: unknown; address?: unknown}) {
  const fields = {
    longitude: parseDegrees(place.longitude),
    latitude: parseDegrees(place.latitude),
    address: typeof place.address === 'string' && place.address !== '' ? place.address : undefined,
  };
  return Object.fromEntries(
    Object.entries(fields).filter(([, value]) => value !== undefined),
  ) as Partial<SelectedLocation>;
}
