/** The way down the tree of regions, from the root above all countries to the region that is chosen. */
import type {AreaInfo} from '@/foundation/location/areaInfo';

/** The root and what stands below it. The root has no level of its own. */
export type Region = Pick<AreaInfo, 'id' | 'name' | 'parentId' | 'level' | 'totalLevel'>;

/** Nothing lies below such a region. */
export const checkRegionIsLastLevel = ({level, totalLevel}: Pick<Region, 'level' | 'totalLevel'>) =>
  level != null && level === totalLevel;

const isSameLevel = (one: Region, other: Region) => one.level != null && one.level === other.level;

/** Whose children the picker lists: a region without any is shown among its neighbours. */
export function listedUnder(path: readonly Region[]): Region['id'] {
  const last = path.at(-1);
  if (!last) return 0;
  return path.length > 2 && checkRegionIsLastLevel(last) ? (last.parentId ?? last.id) : last.id;
}

/** The way that the picker shows, and the region that it ticks in the list below. */
export function shownPath<Way extends Region>(path: readonly Way[]) {
  const last = path.at(-1);
  return last && checkRegionIsLastLevel(last)
    ? {breadcrumb: path.slice(0, -1), ticked: last.id}
    : {breadcrumb: path, ticked: undefined};
}

/** A region takes the place of its neighbour, or goes one step further down. */
export function withRegion<Way extends Region>(path: readonly Way[], region: Way): Way[] {
  const last = path.at(-1);
  const isReplaced = last && (checkRegionIsLastLevel(last) || isSameLevel(last, region));
  return [...(isReplaced ? path.slice(0, -1) : path), region];
}
