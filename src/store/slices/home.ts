import type {ChartData} from '@/charts/data/chartData';
import {DeviceType} from '@/foundation/enums';
import type {Period} from '@/foundation/enums/periodType';
import type {UnitValue} from '@/foundation/units/unitValue';
import {RESET_DATA_AFTER_LOG_IN, UPDATE_OVERVIEW_DATA} from '@/store/actionTypes';
import {createSlice} from '@/store/createSlice';
import type {OverviewCardType} from '@/ui/dialogs/homeKey';

/** A card on the overview. */
export type OverviewCard = {
  /** The ID of the card at the service. */
  panelId: number | string;
  sort: number;
  /** 1 if the card is shown. */
  isChecked: number;
  layout?: unknown;
  type: OverviewCardType;
  /** True for cards that the user can add to the overview. */
  isCheckEnable?: boolean;
};

export type DeviceLibraryData = {
  deviceType: string;
  total: number | null;
  online: number | null;
  offline: number | null;
  alarm: number | null;
  related: number | null;
  notRelated: number | null;
  activeDay: number | null;
  activeMonth: number | null;
  activeYear: number | null;
  isFolded: boolean;
  isOwnedViewListRight: boolean;
};

/** The number of plants in each state. Numbers that the service does not return are missing. */
export type PlantStatusBriefing = Partial<
  Record<
    | 'total'
    | 'communicationAllOffline'
    | 'alertAlerting'
    | 'communicationPartialOffline'
    | 'communicationNoDevice',
    number
  >
>;

/** `power` and `capacity` are the values of the service. The energies are already converted for display. */
export type PowerOverview = {
  power?: number | string | null;
  capacity?: number | string | null;
  dayGeneration: UnitValue;
  monthGeneration: UnitValue;
  yearGeneration: UnitValue;
  totalGeneration: UnitValue;
};

/** The selected period of the production history, and the date that was last selected for each period. */
export type HistoryPeriod = {periodType: Period; monthDate: Date; yearDate: Date};

export type PowerHistory = HistoryPeriod & {
  chartData: ChartData;
  /** The energy produced in the whole period. */
  generation: UnitValue;
};

export type HomeState = {
  /** The cards in their order on the overview. Missing until they are loaded. */
  customPanel?: OverviewCard[];
  /** True if a part of the overview could not be loaded or reloaded. */
  hasOverviewFailed: boolean;
  chart: {type: string; today: Date; month: number; year: number; data?: unknown[]};
  deviceLibraryData: DeviceLibraryData;
  overrallPowerOverview?: PowerOverview;
  overrallPowerHisory?: PowerHistory;
  /** The period that the user has just selected, until its history is loaded. */
  pendingHistoryPeriod?: HistoryPeriod;
  plantStatusBriefing?: PlantStatusBriefing;
};

/** The numbers of the device library while they are not loaded, or if the account may not see them. */
export const unknownDeviceCounts = {
  total: null,
  online: null,
  offline: null,
  alarm: null,
  related: null,
  notRelated: null,
  activeDay: null,
  activeMonth: null,
  activeYear: null,
};

function initial(): HomeState {
  const today = new Date();
  return {
    hasOverviewFailed: false,
    chart: {type: 'month', today, month: today.getMonth() + 1, year: today.getFullYear(), data: []},
    deviceLibraryData: {
      deviceType: DeviceType.COLLECTOR.key,
      ...unknownDeviceCounts,
      isFolded: true,
      isOwnedViewListRight: false,
    },
  };
}

/** The overview of organisation accounts: the selected cards and their data. */
export const home = createSlice(initial, ({merge, mergeInto, reset, set}) => ({
  [UPDATE_OVERVIEW_DATA]: merge,
  customPanel: set('customPanel'),
  updateDeviceLibraryData: mergeInto('deviceLibraryData'),
  homeCharts: set('chart'),
  [RESET_DATA_AFTER_LOG_IN]: reset,
}));
