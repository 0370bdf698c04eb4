/** What a plant produces, uses and saves: the values of the service, and the cards that show them. */
import type {PlantCard} from '@/foundation/enums/plant';
import type {UnitValue} from '@/foundation/units/unitValue';

/** A value as the service sends it; null until it has. */
export type PlantValue = string | number | null;

/** Where energy comes from or goes to. */
export type Flow = 'generation' | 'buy' | 'grid' | 'use' | 'charge' | 'discharge';

type Reading = PlantValue | undefined;

/** The powers of the moment in W, and the energies of the periods in kWh. What is not known is missing. */
export type PlantRealTimeInfo = {
  [
    Name in
      | `${Flow}${'Value' | 'Month' | 'Year' | 'Total' | 'UploadTotal'}`
      | 'generationPower'
      | 'usePower'
      | 'wirePower'
      | 'batteryPower'
      | 'batterySoc'
      | 'generationUploadTotalOffset'
      | 'useUploadTotalOffset'
      | 'generationCapacity'
      | 'fullPowerHoursDay'
      | 'irradiate'
      | 'incomeValue'
      | 'incomeUploadOffset'
  ]?: Reading;
} & {
  wireStatus?: string | null;
  batteryStatus?: string | null;
  networkStatus?: string | null;
  warningStatus?: string | null;
  currency?: string | null;
  /** Epoch seconds; 0 for never. */
  lastUpdateTime?: number | null;
};

/** One titled value of a period. */
export type RealTimeValueItem = {title: string; value: UnitValue};

/** Whether the devices of a plant upload the total of a flow; otherwise the service adds it up. */
export type DataSource = Pick<
  Required<PlantCard>,
  | 'isGenDataFromDevice'
  | 'isUsageDataFromDevice'
  | 'isBuyDataFromDevice'
  | 'isGridDataFromDevice'
  | 'isChargeDataFromDevice'
  | 'isDischargeDataFromDeivce'
>;

/** Where the energy of a period went, in words and shares. */
type EnergyRow = {title: string; value: UnitValue; ratio?: Reading};
type EnergyCard = {title: string; value: UnitValue | null; list: EnergyRow[]};
export type PowerAnalysisCards = {
  analysisResult?: number;
  /** The names of the values that are missing. */
  missDatas: string | null;
  generation: EnergyCard;
  usage: EnergyCard;
};

export type PlantEnergySavedInfo = {
  systemId?: string | number;
  generationValueTotal?: number;
  /** Tonnes, as the next. */
  standardCoalSaved?: number;
  emissionReductionCO2?: number;
  treesPlanted?: number;
  incomeTotal?: number;
};
