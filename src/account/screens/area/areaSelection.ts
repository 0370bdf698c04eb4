/** The selection on the area page: one area, and any number of its continents. */
import type {UserArea} from '@/foundation/storage/dataCenter';
import {type Area, type Continent, initialAreas} from './initialAreas';

export type AreaSelection = {areaId?: string; continentIds: readonly string[]};

export const createAreaSelection = (userArea: Partial<UserArea> | null): AreaSelection => ({
  areaId: userArea?.id,
  continentIds: userArea?.children?.map(({id}) => id) ?? [],
});

export const selectArea = (choice: AreaSelection, {id}: Area): AreaSelection =>
  id === choice.areaId ? choice : {areaId: id, continentIds: []};

/** The area stays selected when the user deselects its last continent. */
export const toggleContinent = (
  {continentIds}: AreaSelection,
  area: Area,
  {id}: Continent,
): AreaSelection => ({
  areaId: area.id,
  continentIds: continentIds.includes(id)
    ? continentIds.filter(other => other !== id)
    : [...continentIds, id],
});

/** Returns the selection in the format of the store, or undefined if no area is selected. */
export function createUserArea({areaId, continentIds}: AreaSelection): UserArea | undefined {
  const area = initialAreas.find(({id}) => id === areaId);
  return (
    area && {
      ...area,
      isSelected: true,
      children: area.children
        .filter(({id}) => continentIds.includes(id))
        .map(continent => ({...continent, isSelected: true})),
    }
  );
}
