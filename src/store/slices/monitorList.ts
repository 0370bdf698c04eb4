/** The plant list of the monitor tab: filter, order, columns and the rows loaded so far. */
import {RefreshState, type RefreshStateValue} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import {RESET_DATA_AFTER_LOG_IN} from '@/store/actionTypes';
import {createSlice} from '@/store/createSlice';
import {
  initialPlantFilterResult,
  initialPlantParameters,
  initialPlantStatusCounts,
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
  /** The next page to load. */
  plantPage: number;
  plantList: PlantListRow[];
  /** The rows answer an earlier question: the filter or the order has been changed since they came. */
  isPlantListOutdated: boolean;
  plantAlertCodeList: unknown[];
  plantParamList: PlantListParameter[];
  plantShownParamList: PlantListParameter[];
  plantTagList: {title: string; key: string | number}[];
  plantListRefreshState: RefreshStateValue;
  /** The rows could not be renewed. A further page that did not come is another matter. */
  hasPlantListRefreshFailed: boolean;
  /** The choice of columns while it is being edited. */
  tempPlantParamList?: PlantListParameter[] | null;
};

function initial(): MonitorListState {
  const plantParamList = initialPlantParameters();
  return {
    selectedTab: MonitorTab.PLANT.tag,
    plantFilterResult: initialPlantFilterResult(),
    plantOptionList: ['search'],
    plantMoreOptionList: [
      {title: i18nt('reducer_monitorList_360_1_3'), icon: 'zidingyicanshu', tag: 'parameter'},
    ],
    plantStatusCountList: initialPlantStatusCounts(),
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

/** Another question starts over at the first page, whatever has been loaded for the one before. */
const newQuestion = {isPlantListOutdated: true, plantPage: 1};

type Counts = Partial<Record<PlantStatusKey, number>>;
const notCounted: Counts = {};

function withCounts(state: MonitorListState, counts: Counts): MonitorListState {
  const {status} = state.plantFilterResult;
  const countOf = (key: PlantStatusKey | undefined) => (key && counts[key]) ?? null;
  return {
    ...state,
    plantStatusCountList: state.plantStatusCountList.map(tab => ({...tab, count: countOf(tab.key)})),
    plantFilterResult: {...state.plantFilterResult, status: {...status, count: countOf(status.key)}},
  };
}

export const monitorList = createSlice(initial, ({merge, set}) => ({
  saveTab: set('selectedTab'),
  savePlantListStatusCount: withCounts,
  copyPlantParamList: state => ({...state, tempPlantParamList: [...state.plantParamList]}),
  removePlantParamListCopy: state => ({...state, tempPlantParamList: null}),
  savePlantParamListCopy: set('tempPlantParamList'),
  savePlantParamList: merge,
  savePlantListSortOrder: (state, order: Pick<MonitorListState, 'plantSortBy' | 'plantSortOrder'>) => ({
    ...state,
    ...order,
    ...newQuestion,
  }),
  savePlantListStatus: (state, status: Partial<PlantStatusCount>) => ({
    ...state,
    plantFilterResult: {...state.plantFilterResult, status},
    ...newQuestion,
  }),
  savePlantListFilterResult: (state, filter: Partial<PlantFilterResult>) =>
    withCounts(
      {...state, plantFilterResult: {...state.plantFilterResult, ...filter}, ...newQuestion},
      notCounted,
    ),
  savePlantTagList: set('plantTagList'),
  savePlantPage: set('plantPage'),
  savePlantList: (state, plantList: PlantListRow[]) => ({...state, plantList, isPlantListOutdated: false}),
  appendPlantList: (state, rows: PlantListRow[]) => ({...state, plantList: [...state.plantList, ...rows]}),
  savePlantAlertCodeList: set('plantAlertCodeList'),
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
  savePlantListTags: (state, {id, tags}: Pick<PlantListRow, 'id' | 'tags'>) => ({
    ...state,
    plantList: state.plantList.map(row => (String(row.id) === String(id) ? {...row, tags} : row)),
  }),
  savePlantListAlerts: (state, alerts: LatestPlantAlert[]) => {
    const alertOf = new Map(alerts.map(alert => [String(alert.stationId), alert]));
    return {
      ...state,
      plantList: state.plantList.map(row => {
        const alert = alertOf.get(String(row.id));
        return alert ? {...row, alert} : row;
      }),
    };
  },
  // The next account starts with the same columns.
  [RESET_DATA_AFTER_LOG_IN]: (state, _, fresh) => ({
    ...fresh(),
    plantShownParamList: state.plantShownParamList,
  }),
}));
