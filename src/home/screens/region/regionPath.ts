/**
 * Functions for the path of regions in the region picker. It starts with a root entry for all countries, and ends
 * with the selected region.
 */
import type {AreaInfo} from '@/foundation/location/areaInfo';

/** An entry of the path. The root entry has no `level`. */
export type Region = Pick<AreaInfo, 'id' | 'name' | 'parentId' | 'level' | 'totalLevel'>;

/** Returns whether a region has no subregions. */
export const checkRegionIsLastLevel = ({level, totalLevel}: Pick<Region, 'level' | 'totalLevel'>) =>
  level != null && level === totalLevel;

const isSameLevel = (one: Region, other: Region) => one.level != null && one.level === other.level;

/**
 * Returns the id of the region whose subregions the picker lists. If the selected region has no subregions, its
 * siblings are listed. For a country without subregions the list is empty.
 */
export function getParentIdOfListedRegions(path: readonly Region[]): Region['id'] {
  const last = path.at(-1);
  if (!last) return 0;
  return path.length > 2 && checkRegionIsLastLevel(last) ? (last.parentId ?? last.id) : last.id;
}

/**
 * Splits the path into the breadcrumb above the list and the region that is ticked in the list. Only a region without
 * subregions is ticked.
 */
export function splitRegionPath<PathRegion extends Region>(path: readonly PathRegion[]) {
  const last = path.at(-1);
  return last && checkRegionIsLastLevel(last)
    ? {breadcrumb: path.slice(0, -1), ticked: last.id}
    : {breadcrumb: path, ticked: undefined};
}

/** Adds the region that the user has pressed to the path. It replaces a selected sibling. */
export function addRegionToPath<PathRegion extends Region>(
  path: readonly PathRegion[],
  region: PathRegion,
): PathRegion[] {
  const last = path.at(-1);
  const isReplaced = last && (checkRegionIsLastLevel(last) || isSameLevel(last, region));
  return [...(isReplaced ? path.slice(0, -1) : path), region];
}
