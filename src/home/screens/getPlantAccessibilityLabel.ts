import {getPlantStatusItems, type PlantStatusFields} from '@/domain/plants/getPlantStatusItems';
import {getPlantDisplayName} from '@/domain/plants/plantNames';
import {i18nt} from '@/foundation/i18n/i18n';

/** Returns a plant's accessibility label for a list: its name, its connection and alert status, and further texts. */
export const getPlantAccessibilityLabel = (
  plant: PlantStatusFields & {name?: string},
  furtherTexts: (string | false)[] = [],
): string =>
  [
    getPlantDisplayName(plant.name),
    ...getPlantStatusItems(plant).map(({title}) => i18nt(title)),
    ...furtherTexts,
  ]
    .filter(Boolean)
    .join(', ');
