import {PlantGridType} from '@/foundation/enums';

/** Plants with these grid types measure their consumption as well as their production. */
const gridTypesWithConsumption: unknown[] = [
  PlantGridType.GEN_GRID_USE.key,
  PlantGridType.GEN_GRID_USE_BTR.key,
];

export const checkShouldShowPowerAnalysis = (gridType: unknown) =>
  gridTypesWithConsumption.includes(gridType);
export const checkShouldShowTheoryConsumeProportion = checkShouldShowPowerAnalysis;
