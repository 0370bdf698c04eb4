/** A plant as lists hold it. */
import type {PlantListParameter} from './plantListDefaults';

export type PlantId = number | string;
export type PlantTag = {id: number | string; name: string};

/** A value as the service sends it; absent where no device has reported one. */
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
  /** W */
  generationPower?: Reading;
  /** kWh, as all energies */
  generationValue?: Reading;
  generationValueMonth?: Reading;
  generationValueYear?: Reading;
  generationTotal?: Reading;
  generationUploadTotalOffset?: Reading;
  /** kWp */
  installedCapacity?: Reading;
  /** Power for each kWp installed, as a fraction. */
  generationCapacity?: Reading;
  fullPowerHoursDay?: Reading;
  prYesterday?: Reading;
  /** Seconds since 1970. Whoever shows them works out what the clocks of the plant say, which takes its time. */
  lastUpdateTime?: number | null;
  createdDate?: number | null;
  /** The two columns that personal accounts see. */
  plantParamList: PlantListParameter[];
  alert?: LatestPlantAlert;
};
