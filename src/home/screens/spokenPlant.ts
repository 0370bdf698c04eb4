/** What a screen reader says of a plant in a list, in one go: its name, its states, and what else there is to say. */
import {listedPlantName} from '@/domain/plants/plantNames';
import {plantStatesOf, type PlantStates} from '@/domain/plants/plantStates';
import {i18nt} from '@/foundation/i18n/i18n';

export const spokenPlant = (plant: PlantStates & {name?: string}, more: (string | false)[] = []): string =>
  [listedPlantName(plant.name), ...plantStatesOf(plant).map(({title}) => i18nt(title)), ...more]
    .filter(Boolean)
    .join(', ');
