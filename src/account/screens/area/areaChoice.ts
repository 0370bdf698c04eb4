/** The selection on the area page: one area, and any number of its continents. */
import type {UserArea} from '@/foundation/storage/dataCenter';
import {initialAreas, type Area, type Continent} from './initialAreas';

export type AreaChoice = {areaId?: string; continentIds: readonly string[]};

export const choiceOf = (userArea: Partial<UserArea> | null): AreaChoice => ({
  areaId: userArea?.id,
  continentIds: userArea?.children?.map(({id}) => id) ?? [],
});

export const chooseArea = (choice: AreaChoice, {id}: Area): AreaChoice =>
  id === choice.areaId ? choice : {areaId: id, continentIds: []};

/** The area stays selected when the user deselects its last continent. */
export const toggleContinent = ({continentIds}: AreaChoice, area: Area, {id}: Continent): AreaChoice => ({
  areaId: area.id,
  continentIds: continentIds.includes(id)
    ? continentIds.filter(other => other !== id)
    : [...continentIds, id],
});

/** Returns the selection in the format of the store, or undefined if no area is selected. */
export function userAreaOf({areaId, continentIds}: AreaChoice): UserArea | undefined {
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
