/** The rows of the plant list. */
import type {PlantListParameter} from './plantListDefaults';

export type PlantId = number | string;
export type PlantTag = {id: number | string; name: string};

/** A value as the service sends it. Missing or null if no device has reported one. */
type Reading = number | string | null;

/** The latest alert of a plant. */
export type LatestPlantAlert = {id?: number | string; stationId?: PlantId};

export type PlantListRow = {
  id: PlantId;
  name?: string;
  type?: string;
  gridInterconnectionType?: string;
  stationImage?: string;
  locationAddress?: string;
  regionTimezone?: string;
  networkStatus?: string;
  warningStatus?: string;
  following: boolean;
  tags?: PlantTag[];
  /** In W. */
  generationPower?: Reading;
  /** In kWh, like all energies. */
  generationValue?: Reading;
  generationValueMonth?: Reading;
  generationValueYear?: Reading;
  generationTotal?: Reading;
  generationUploadTotalOffset?: Reading;
  /** In kWp. */
  installedCapacity?: Reading;
  /** The current power divided by the installed capacity, such as 0.75. */
  generationCapacity?: Reading;
  fullPowerHoursDay?: Reading;
  prYesterday?: Reading;
  /**
   * Seconds since 1970. Converted to the time zone of the plant only when a row is shown, because the conversion is too
   * slow for the whole list.
   */
  lastUpdateTime?: number | null;
  createdDate?: number | null;
  /** The columns in the personal view. */
  plantParamList: PlantListParameter[];
  alert?: LatestPlantAlert;
};
