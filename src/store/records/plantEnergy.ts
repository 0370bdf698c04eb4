/** The power and energy values of a plant, as the service sends them and as the cards of the plant page show them. */
import type {PlantCardConfig} from '@/foundation/enums/plant';
import type {UnitValue} from '@/foundation/units/unitValue';

/** A value as the service sends it. Null until it is loaded. */
export type PlantValue = string | number | null;

/** A flow of energy. "buy" is energy from the grid, "grid" is energy that is fed into it. */
export type EnergyFlow = 'generation' | 'buy' | 'grid' | 'use' | 'charge' | 'discharge';

type Reading = PlantValue | undefined;

/** The current powers in W and the energies of the periods in kWh. Unknown values are missing or null. */
export type PlantRealTimeInfo = {
  [
    Name in
      | `${EnergyFlow}${'Value' | 'Month' | 'Year' | 'Total' | 'UploadTotal'}`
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
  /** The time of the latest data in seconds since 1970. 0 if the plant has never sent any. */
  lastUpdateTime?: number | null;
};

/** The energy of one period with its label. */
export type RealTimeValueItem = {title: string; value: UnitValue};

/** For each flow of energy, whether the devices of the plant send its total. Otherwise the service calculates it. */
export type TotalsFromDevices = Pick<
  Required<PlantCardConfig>,
  | 'isGenDataFromDevice'
  | 'isUsageDataFromDevice'
  | 'isBuyDataFromDevice'
  | 'isGridDataFromDevice'
  | 'isChargeDataFromDevice'
  | 'isDischargeDataFromDeivce'
>;

/** A part of the energy of a period, such as the energy that was fed into the grid, and its share of the whole. */
type EnergyRow = {title: string; value: UnitValue; ratio?: Reading};
type EnergyCard = {title: string; value: UnitValue | null; list: EnergyRow[]};
export type PowerAnalysisCards = {
  analysisResult?: number;
  /** The names of the values that are missing, as one text. */
  missDatas: string | null;
  generation: EnergyCard;
  usage: EnergyCard;
};

export type PlantEnergySavedInfo = {
  systemId?: string | number;
  generationValueTotal?: number;
  /** In tonnes, like the next field. */
  standardCoalSaved?: number;
  emissionReductionCO2?: number;
  treesPlanted?: number;
  incomeTotal?: number;
};
