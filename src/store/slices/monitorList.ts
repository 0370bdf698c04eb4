/*
 * Holds the rows, filter, sort order and columns of the plant list, with the reducers that change
 * them. A new filter or sort order removes no rows: it marks them as outdated and returns to page
 * 1, and the old rows stay until `savePlantList` replaces them and clears the mark. Further pages
 * are added with `appendPlantList`. Single rows are patched in place by plant id when their follow
 * status, tags or alerts change.
 */
import {RefreshState, type RefreshStateValue} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import {RESET_DATA_AFTER_LOG_IN} from '@/store/actionTypes';
import {createSlice} from '@/store/createSlice';
import {
  createInitialPlantColumns,
  createInitialStatusCounts,
  initialPlantFilterResult,
  MonitorTab,
  type PlantFilterResult,
  type PlantListParameter,
  type PlantStatusCount,
  type PlantStatusKey,
} from '@/store/records/plantListDefaults';
import type {LatestPlantAlert, PlantListRow} from '@/store/records/plantListRecord';

export type MonitorListState = {
  selectedTab: string;
  plantFilterResult: PlantFilterResult;
  plantOptionList: string[];
  plantMoreOptionList: {title: string; icon: string; tag: string}[];
  plantStatusCountList: PlantStatusCount[];
  plantSortBy: string;
  plantSortOrder: 'ASC' | 'DESC';
  /** The number of the next page to load, from 1. */
  plantPage: number;
  plantList: PlantListRow[];
  /** True if the filter or the sort order has changed since the rows were loaded. */
  isPlantListOutdated: boolean;
  plantAlertCodeList: unknown[];
  plantParamList: PlantListParameter[];
  plantShownParamList: PlantListParameter[];
  plantTagList: {title: string; key: string | number}[];
  /**
   * `savePlantListRefreshState` reads the previous value to tell a failed reload from a failed
   * further page.
   */
  plantListRefreshState: RefreshStateValue;
  /** True if the rows could not be reloaded. Stays false if only a further page could not be loaded. */
  hasPlantListRefreshFailed: boolean;
  /** A copy of the columns while the user edits their selection. */
  tempPlantParamList?: PlantListParameter[] | null;
};

function initial(): MonitorListState {
  // Kept in a variable because the shown columns are derived from the same list: its first three,
  // reduced to title, key and value.
  const plantParamList = createInitialPlantColumns();
  return {
    selectedTab: MonitorTab.PLANT.tag,
    plantFilterResult: initialPlantFilterResult(),
    plantOptionList: ['search'],
    plantMoreOptionList: [
      {title: i18nt('reducer_monitorList_360_1_3'), icon: 'zidingyicanshu', tag: 'parameter'},
    ],
    plantStatusCountList: createInitialStatusCounts(),
    plantSortBy: 'name',
    plantSortOrder: 'ASC',
    plantPage: 1,
    plantList: [],
    isPlantListOutdated: false,
    plantAlertCodeList: [],
    plantParamList,
    plantShownParamList: plantParamList.slice(0, 3).map(({title, key, value}) => ({title, key, value})),
    plantTagList: [],
    plantListRefreshState: RefreshState.Idle,
    hasPlantListRefreshFailed: false,
  };
}

/**
 * The changes of the state after a new filter or sort order: the list is outdated, and starts again at the first page.
 */
const outdatedList = {isPlantListOutdated: true, plantPage: 1};

type Counts = Partial<Record<PlantStatusKey, number>>;
/**
 * Passed to `setCounts` to turn the counts into null, which means not known.
 */
const unknownCounts: Counts = {};

/**
 * Writes the counts to the tabs and to the selected status together, so that both show the same
 * number. A status that is missing from `counts` gets null instead of keeping its old number.
 */
function setCounts(state: MonitorListState, counts: Counts): MonitorListState {
  const {status} = state.plantFilterResult;
  // `??` keeps a count of 0: `{a: 0}` gives 0 for key `a` and null for key `b`. With `||`, an
  // empty status would look like an unknown one.
  const getCount = (key: PlantStatusKey | undefined) => (key && counts[key]) ?? null;
  return {
    ...state,
    plantStatusCountList: state.plantStatusCountList.map(tab => ({...tab, count: getCount(tab.key)})),
    plantFilterResult: {...state.plantFilterResult, status: {...status, count: getCount(status.key)}},
  };
}

/** The plant list of the monitor tab: its filter, sort order, columns and loaded rows. */
export const monitorList = createSlice(initial, ({merge, set}) => ({
  saveTab: set('selectedTab'),
  savePlantListStatusCount: setCounts,
  // Copies the array but not the columns in it, so an editor must replace a column object instead
  // of changing it.
  copyPlantParamList: state => ({...state, tempPlantParamList: [...state.plantParamList]}),
  removePlantParamListCopy: state => ({...state, tempPlantParamList: null}),
  savePlantParamListCopy: set('tempPlantParamList'),
  savePlantParamList: merge,
  // Column and direction arrive in one payload, so the list is marked as outdated once for both.
  savePlantListSortOrder: (state, order: Pick<MonitorListState, 'plantSortBy' | 'plantSortOrder'>) => ({
    ...state,
    ...order,
    ...outdatedList,
  }),
  // Replaces the whole status, including its count, and keeps the rest of the filter. The counts
  // of the tabs stay as they are.
  savePlantListStatus: (state, status: Partial<PlantStatusCount>) => ({
    ...state,
    plantFilterResult: {...state.plantFilterResult, status},
    ...outdatedList,
  }),
  // Merges the given fields into the filter. The counts belong to the previous filter, so they
  // become null until `savePlantListStatusCount` brings new ones. This also clears a count inside
  // a `status` in the payload.
  savePlantListFilterResult: (state, filter: Partial<PlantFilterResult>) =>
    setCounts(
      {...state, plantFilterResult: {...state.plantFilterResult, ...filter}, ...outdatedList},
      unknownCounts,
    ),
  savePlantTagList: set('plantTagList'),
  savePlantPage: set('plantPage'),
  // Leaves `plantPage` alone; `savePlantPage` moves it on separately.
  savePlantList: (state, plantList: PlantListRow[]) => ({...state, plantList, isPlantListOutdated: false}),
  // Rows are not compared by id, so each page must be appended only once.
  appendPlantList: (state, rows: PlantListRow[]) => ({...state, plantList: [...state.plantList, ...rows]}),
  savePlantAlertCodeList: set('plantAlertCodeList'),
  // Depends on the order of the actions: `HeaderRefreshing` must be the state directly before
  // `Failure` for the failure to count as a failed reload. Any other new state sets the flag back
  // to false.
  savePlantListRefreshState: (state, plantListRefreshState: RefreshStateValue) => ({
    ...state,
    plantListRefreshState,
    hasPlantListRefreshFailed:
      plantListRefreshState === RefreshState.Failure &&
      state.plantListRefreshState === RefreshState.HeaderRefreshing,
  }),
  savePlantListFollowStatus: (state, {id, following}: Pick<PlantListRow, 'id' | 'following'>) => ({
    ...state,
    plantList: state.plantList.map(row => (row.id === id ? {...row, following} : row)),
  }),
  // Ids are compared as text, so 7 and '7' are the same plant.
  savePlantListTags: (state, {id, tags}: Pick<PlantListRow, 'id' | 'tags'>) => ({
    ...state,
    plantList: state.plantList.map(row => (String(row.id) === String(id) ? {...row, tags} : row)),
  }),
  savePlantListAlerts: (state, alerts: LatestPlantAlert[]) => {
    // If a plant occurs twice in `alerts`, the later entry wins.
    const alertsByPlant = new Map(alerts.map(alert => [String(alert.stationId), alert]));
    return {
      ...state,
      plantList: state.plantList.map(row => {
        const alert = alertsByPlant.get(String(row.id));
        // A plant without an entry in `alerts` keeps the alert it had.
        return alert ? {...row, alert} : row;
      }),
    };
  },
  // The selected columns are kept for the next user.
  [RESET_DATA_AFTER_LOG_IN]: (state, _, createInitial) => ({
    ...createInitial(),
    plantShownParamList: state.plantShownParamList,
  }),
}));
