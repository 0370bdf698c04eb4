/**
 * Converts between the region of a plant, which the service stores as the ids of administrative areas, and the list
 * of areas that the user selects, from the country down.
 */
import {Constant} from '@/foundation/config/constant';
import type {AreaInfo} from '@/foundation/location/areaInfo';
import type {PlantRegion} from '@/store/records/plantRecord';

export type {PlantRegion};

/**
 * An administrative area. The default country has no `level`. An area that could not be loaded has only its id and
 * level, with "--" as its name.
 */
export type PlantArea = Pick<AreaInfo, 'id' | 'name'> & Partial<AreaInfo>;

const regionFields = ['nationId', 'level1', 'level2', 'level3', 'level4', 'level5'] as const;

export const buildPlantRegion = (areas: readonly PlantArea[] = [], timezone?: string): PlantRegion => ({
  ...Object.fromEntries(
    regionFields.map((name, index) => [
      name,
      areas.findLast(({level}, position) => Number(level ?? position + 1) === index + 1)?.id ?? '',
    ]),
  ),
  timezone,
});

/** As a filter, matches plants in every region. */
export const anyRegionFilter = buildPlantRegion([], '');

export const getAreaIds = (region: PlantRegion | null | undefined) =>
  regionFields.flatMap(level => region?.[level] || []);

/**
 * Returns the areas of a region from the country down. Their names come from `knownAreas`, or are "--" if they are missing
 * there.
 */
export const getPlantAreas = (
  region: PlantRegion | null | undefined,
  knownAreas: readonly (AreaInfo | null | undefined)[] = [],
): PlantArea[] =>
  regionFields.flatMap((name, index) => {
    const id = region?.[name];
    if (!id) return [];
    const area = knownAreas.find(candidate => String(candidate?.id) === String(id));
    return area ?? {id, level: index + 1, name: Constant.NO_DATA_SHOW};
  });

/** Sorts areas that contain each other from the country down. The service returns them in any order. */
export const sortAreasByLevel = (areas: readonly AreaInfo[]) =>
  [...areas].sort((one, other) => Number(one.level) - Number(other.level));

export const isSameRegion = (one: readonly PlantArea[] = [], other: readonly PlantArea[] = []) =>
  one.length === other.length && one.every(({id}) => other.some(area => String(area.id) === String(id)));
