import {listedPlantName} from '@/domain/plants/plantNames';
import {plantStatesOf, type PlantStates} from '@/domain/plants/plantStates';
import {i18nt} from '@/foundation/i18n/i18n';

/** Returns a plant's accessibility label for a list: its name, its connection and alert status, and further texts. */
export const spokenPlant = (
  plant: PlantStates & {name?: string},
  furtherTexts: (string | false)[] = [],
): string =>
  [listedPlantName(plant.name), ...plantStatesOf(plant).map(({title}) => i18nt(title)), ...furtherTexts]
    .filter(Boolean)
    .join(', ');
