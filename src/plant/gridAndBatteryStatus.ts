/** The statuses of a plant's grid connection and battery, and the directions in which the energy flows. */
import {
  PlantBatteryStatusType,
  PlantDirection,
  PlantGridStatusType,
  type PlantOption,
} from '@/foundation/enums';
import {findItem} from '@/foundation/enums/items';

type StatusKey = string | null | undefined;
type Direction = keyof typeof PlantDirection | undefined;

/** Returns `UNKNOWN` for a missing or unknown key. */
export const parsePlantGridStatus = (key: StatusKey): PlantOption =>
  (key && findItem(PlantGridStatusType, key)) || PlantGridStatusType.UNKNOWN;

export const parsePlantBatteryStatus = (key: StatusKey): PlantOption =>
  (key && findItem(PlantBatteryStatusType, key)) || PlantBatteryStatusType.UNKNOWN;

export function getPlantGridStatusDirection(status?: Pick<PlantOption, 'key'> | null): Direction {
  if (status?.key === PlantGridStatusType.PURCHASE.key) return PlantDirection.left;
  return status?.key === PlantGridStatusType.GRID_CONNECTED.key ? PlantDirection.right : undefined;
}

export function getPlantBatteryStatusDirection(status?: Pick<PlantOption, 'key'> | null): Direction {
  if (status?.key === PlantBatteryStatusType.CHARGE.key) return PlantDirection.left;
  return status?.key === PlantBatteryStatusType.DISCHARGE.key ? PlantDirection.right : undefined;
}
