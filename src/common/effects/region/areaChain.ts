/** Functions for the country and the smaller areas that contain a position. */
import type {AreaInfo, Country} from '@/foundation/location/areaInfo';

const isCountry = ({parentId}: AreaInfo) => String(parentId) === '0';

/**
 * Nests the areas that contain a position: the country has the next smaller area as its `child`, and so on. Returns the
 * country, or undefined if the list contains none. The service returns the areas in any order, and their IDs as numbers
 * or as text.
 */
export function nestAreas(areas: readonly AreaInfo[]): AreaInfo | undefined {
  const byId = new Map<string, AreaInfo>();
  for (const area of areas) {
    const id = String(area.id);
    if (!byId.has(id)) byId.set(id, {...area});
  }
  const linked = [...byId.values()].sort((one, other) => Number(one.id) - Number(other.id));
  for (const area of linked) {
    const parent = isCountry(area) ? undefined : byId.get(String(area.parentId));
    if (parent) parent.child = area;
  }
  const country = areas.find(isCountry);
  return country && byId.get(String(country.id));
}

/**
 * Returns the country that a region search has found. The result of the search is either the country itself, or a list
 * of areas that contains it.
 */
export function findCountry(found: Country | readonly AreaInfo[] | undefined): Country | undefined {
  if (!isList(found)) return found;
  return found.length === 1 ? found[0] : found.find(({level}) => level === 1);
}

const isList = (found: unknown): found is readonly AreaInfo[] => Array.isArray(found);
