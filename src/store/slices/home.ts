/** The overview of business accounts: the chosen cards and what they show. */
import {RESET_DATA_AFTER_LOG_IN, UPDATE_OVERVIEW_DATA} from '@/store/actionTypes';
import {createSlice, merge, mergeInto, reset, set} from '@/store/createSlice';
import {DeviceType} from '@/foundation/enums';

/** A card that the user chose. */
export type OverviewPanel = {panelId: number; sort: number; isChecked: number; layout?: unknown};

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

export type PlantStatusBriefing = {
  total: number;
  communicationAllOffline: number;
  alertAlerting: number;
  communicationPartialOffline: number;
  communicationNoDevice: number;
};

/** Power and capacity as the service sends them, the energies converted for display. */
export type PowerOverview = Record<
  'power' | 'capacity' | 'dayGeneration' | 'monthGeneration' | 'yearGeneration' | 'totalGeneration',
  unknown
>;

/** The production history with the period and dates that the user looks at. */
export type PowerHistory = Record<string, unknown>;

export type HomeState = {
  customPanel: OverviewPanel[];
  chart: {type: string; today: Date; month: number; year: number; data?: unknown[]};
  deviceLibraryData: DeviceLibraryData;
  overrallPowerOverview?: PowerOverview;
  overrallPowerHisory?: PowerHistory;
  plantStatusBriefing?: PlantStatusBriefing;
};

function initial(): HomeState {
  const today = new Date();
  return {
    customPanel: [],
    chart: {type: 'month', today, month: today.getMonth() + 1, year: today.getFullYear(), data: []},
    deviceLibraryData: {
      deviceType: DeviceType.COLLECTOR.key,
      total: null,
      online: null,
      offline: null,
      alarm: null,
      related: null,
      notRelated: null,
      activeDay: null,
      activeMonth: null,
      activeYear: null,
      isFolded: true,
      isOwnedViewListRight: false,
    },
  };
}

export const home = createSlice(initial, {
  [UPDATE_OVERVIEW_DATA]: merge,
  customPanel: set('customPanel'),
  updateDeviceLibraryData: mergeInto('deviceLibraryData'),
  homeCharts: set('chart'),
  [RESET_DATA_AFTER_LOG_IN]: reset,
});
