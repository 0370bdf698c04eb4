/** The statuses of a plant's grid connection and battery, and the directions in which the energy flows. */
import {
  PlantBatteryStatusType,
  PlantDirection,
  PlantGridStatusType,
  type PlantChoice,
} from '@/foundation/enums';
import {itemOf} from '@/foundation/enums/items';

type StatusKey = string | null | undefined;
type Direction = keyof typeof PlantDirection | undefined;

/** Returns `UNKNOWN` for a missing or unknown key. */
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
