/** The overview of business accounts: the chosen cards and what they show. */
import type {ChartData} from '@/charts/data/chartData';
import {DeviceType} from '@/foundation/enums';
import type {Period} from '@/foundation/enums/periodType';
import type {UnitValue} from '@/foundation/units/unitValue';
import {RESET_DATA_AFTER_LOG_IN, UPDATE_OVERVIEW_DATA} from '@/store/actionTypes';
import {createSlice} from '@/store/createSlice';
import type {HomeKeyEntry} from '@/ui/dialogs/homeKey';

/** A card of the overview. */
export type OverviewCard = {
  /** The service's number for the card. */
  panelId: number | string;
  sort: number;
  /** 1 for a card that is shown. */
  isChecked: number;
  layout?: unknown;
  type: HomeKeyEntry;
  /** Only among the cards that can be added. */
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

/** How many plants there are in each state. What the service does not say is missing. */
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

/** Power and capacity as the service sends them, the energies converted for display. */
export type PowerOverview = {
  power?: number | string | null;
  capacity?: number | string | null;
  dayGeneration: UnitValue;
  monthGeneration: UnitValue;
  yearGeneration: UnitValue;
  totalGeneration: UnitValue;
};

/** The period of the production history, and the date last chosen for each. */
export type HistoryPeriod = {periodType: Period; monthDate: Date; yearDate: Date};

export type PowerHistory = HistoryPeriod & {
  chartData: ChartData;
  /** Of the whole period. */
  generation: UnitValue;
};

export type HomeState = {
  /** In the order of the overview. Missing until they have come for the first time. */
  customPanel?: OverviewCard[];
  /** Something on the overview could not be loaded, or not be renewed. */
  hasOverviewFailed: boolean;
  chart: {type: string; today: Date; month: number; year: number; data?: unknown[]};
  deviceLibraryData: DeviceLibraryData;
  overrallPowerOverview?: PowerOverview;
  overrallPowerHisory?: PowerHistory;
  /** What the user has just chosen to see, until its history has come. */
  nextHistoryPeriod?: HistoryPeriod;
  plantStatusBriefing?: PlantStatusBriefing;
};

/** The library before its devices have been counted, or where nobody may know. */
export const uncounted = {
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
      ...uncounted,
      isFolded: true,
      isOwnedViewListRight: false,
    },
  };
}

export const home = createSlice(initial, ({merge, mergeInto, reset, set}) => ({
  [UPDATE_OVERVIEW_DATA]: merge,
  customPanel: set('customPanel'),
  updateDeviceLibraryData: mergeInto('deviceLibraryData'),
  homeCharts: set('chart'),
  [RESET_DATA_AFTER_LOG_IN]: reset,
}));
