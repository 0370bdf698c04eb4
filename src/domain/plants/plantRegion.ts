/**
 * Where plants lie. Their records and the requests for them name the areas by ids; people choose among areas with
 * names, from the country down.
 */
import {Constant} from '@/foundation/config/constant';
import type {AreaInfo} from '@/foundation/location/areaInfo';
import type {PlantRegion} from '@/store/records/plantRecord';

export type {PlantRegion};

/** The default country has no level, and of an area that could not be loaded nothing is known but the id. */
export type PlantArea = Pick<AreaInfo, 'id' | 'name'> & Partial<AreaInfo>;

const levels = ['nationId', 'level1', 'level2', 'level3', 'level4', 'level5'] as const;

export const regionOf = (areas: readonly PlantArea[] = [], timezone?: string): PlantRegion => ({
  ...Object.fromEntries(
    levels.map((name, place) => [
      name,
      areas.findLast(({level}, index) => Number(level ?? index + 1) === place + 1)?.id ?? '',
    ]),
  ),
  timezone,
});

/** Sent where plants of every region are meant. */
export const anyRegion = regionOf([], '');

export const areaIdsOf = (region: PlantRegion | null | undefined) =>
  levels.flatMap(level => region?.[level] || []);

/** The areas of a record, with the names that are known. */
export const areasOf = (
  region: PlantRegion | null | undefined,
  known: readonly (AreaInfo | null | undefined)[] = [],
): PlantArea[] =>
  levels.flatMap((name, place) => {
    const id = region?.[name];
    if (!id) return [];
    const area = known.find(candidate => String(candidate?.id) === String(id));
    return area ?? {id, level: place + 1, name: Constant.NO_DATA_SHOW};
  });

/** Answers name the areas around a position in no fixed order. */
export const fromCountryDown = (areas: readonly AreaInfo[]) =>
  [...areas].sort((one, other) => Number(one.level) - Number(other.level));

export const isSameRegion = (one: readonly PlantArea[] = [], other: readonly PlantArea[] = []) =>
  one.length === other.length && one.every(({id}) => other.some(area => String(area.id) === String(id)));
