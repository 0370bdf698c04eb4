/** Decimal degrees. Forms and route parameters contain them as text. */
type Degrees = number | string;
export type Position = {latitude: number; longitude: number};
type MaybePosition = {latitude?: Degrees | null; longitude?: Degrees | null};

/** Returns true for 0 as well, because that is a valid coordinate. */
const isKnown = (degrees?: Degrees | null) => degrees !== undefined && degrees !== null && degrees !== '';

export const hasPosition = <Place extends MaybePosition>(
  place: Place,
): place is Place & {
  latitude: NonNullable<Place['latitude']>;
  longitude: NonNullable<Place['longitude']>;
} => isKnown(place.latitude) && isKnown(place.longitude);
