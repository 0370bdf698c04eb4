/** The areas around a position, linked from the country down. */
import type {AreaInfo, Country} from '@/foundation/location/areaInfo';

const isTop = ({parentId}: AreaInfo) => String(parentId) === '0';

/**
 * Answers the country with each area as the `child` of the one above it, and nothing without a country. The service
 * gives the areas in no fixed order and writes ids as numbers or as texts.
 */
export function linkAreaChain(areas: readonly AreaInfo[]): AreaInfo | undefined {
  const byId = new Map<string, AreaInfo>();
  for (const area of areas) {
    const id = String(area.id);
    if (!byId.has(id)) byId.set(id, {...area});
  }
  const linked = [...byId.values()].sort((one, other) => Number(one.id) - Number(other.id));
  for (const area of linked) {
    const parent = isTop(area) ? undefined : byId.get(String(area.parentId));
    if (parent) parent.child = area;
  }
  const top = areas.find(isTop);
  return top && byId.get(String(top.id));
}

/** The country of what a region search found: one record, or the areas around a position. */
export function countryOf(found: Country | readonly AreaInfo[] | undefined): Country | undefined {
  if (!isList(found)) return found;
  return found.length === 1 ? found[0] : found.find(({level}) => level === 1);
}

const isList = (found: unknown): found is readonly AreaInfo[] => Array.isArray(found);
