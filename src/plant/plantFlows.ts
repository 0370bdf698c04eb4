/** What the grid and the battery of a plant do at the moment. */
import {
  PlantBatteryStatusType,
  PlantDirection,
  PlantGridStatusType,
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
