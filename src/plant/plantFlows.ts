/** What the grid and the battery of a plant do at the moment, and which plants show where their energy goes. */
import {
  PlantBatteryStatusType,
  PlantDirection,
  PlantGridStatusType,
  PlantGridType,
  type PlantChoice,
} from '@/foundation/enums';
import {itemOf} from '@/foundation/enums/items';

type StatusKey = string | null | undefined;
type Direction = keyof typeof PlantDirection | undefined;

/** A state that nobody knows is the unknown one. */
export const parsePlantGridStatus = (key: StatusKey): PlantChoice =>
  (key && itemOf(PlantGridStatusType, key)) || PlantGridStatusType.UNKNOWN;

export const parsePlantBatteryStatus = (key: StatusKey): PlantChoice =>
  (key && itemOf(PlantBatteryStatusType, key)) || PlantBatteryStatusType.UNKNOWN;

export function getPlantGridStatusDirection(status?: Pick<PlantChoice, 'key'> | null): Direction {
  if (status?.key === PlantGridStatusType.PURCHASE.key) return PlantDirection.left;
  return status?.key === PlantGridStatusType.GRID_CONNECTED.key ? PlantDirection.right : undefined;
}

export function getPlantBatteryStatusDirection(status?: Pick<PlantChoice, 'key'> | null): Direction {
  if (status?.key === PlantBatteryStatusType.CHARGE.key) return PlantDirection.left;
  return status?.key === PlantBatteryStatusType.DISCHARGE.key ? PlantDirection.right : undefined;
}

/** Plants that meter what is used beside them. */
const withConsumption: StatusKey[] = [PlantGridType.GEN_GRID_USE.key, PlantGridType.GEN_GRID_USE_BTR.key];

export const checkShouldShowPowerAnalysis = (gridTypeKey: StatusKey) => withConsumption.includes(gridTypeKey);
export const checkShouldShowTheoryConsumeProportion = checkShouldShowPowerAnalysis;
