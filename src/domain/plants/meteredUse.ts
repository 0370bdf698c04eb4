/** What is shown of plants that also meter the electricity that is used beside them. */
import {PlantGridType} from '@/foundation/enums';

const withConsumption: unknown[] = [PlantGridType.GEN_GRID_USE.key, PlantGridType.GEN_GRID_USE_BTR.key];

export const checkShouldShowPowerAnalysis = (gridType: unknown) => withConsumption.includes(gridType);
export const checkShouldShowTheoryConsumeProportion = checkShouldShowPowerAnalysis;
