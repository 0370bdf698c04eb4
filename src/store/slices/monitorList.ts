/** The plant list of the monitor tab: filter, order, columns and the rows loaded so far. */
import {RESET_DATA_AFTER_LOG_IN} from '@/store/actionTypes';
import {createSlice, merge, mergeInto, set} from '@/store/createSlice';
import {
  initialPlantFilterResult,
  initialPlantParameters,
  initialPlantStatusCounts,
  MonitorTab,
  type PlantFilterResult,
  type PlantListParameter,
  type PlantStatusCount,
  type PlantStatusKey,
} from '@/store/plantListDefaults';
import {RefreshState, type RefreshStateValue} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';

/** A plant as the list shows it. The slice itself knows only which row a change is for. */
export type PlantRow = {id: string | number; following?: boolean};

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
  plantList: PlantRow[];
  plantAlertCodeList: unknown[];
  plantParamList: PlantListParameter[];
  plantShownParamList: PlantListParameter[];
  plantTagList: {title: string; key: string | number}[];
  plantListRefreshState: RefreshStateValue;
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
    plantAlertCodeList: [],
    plantParamList,
    plantShownParamList: plantParamList.slice(0, 3).map(({title, key, value}) => ({title, key, value})),
    plantTagList: [],
    plantListRefreshState: RefreshState.Idle,
  };
}

export const monitorList = createSlice(initial, {
  saveTab: set('selectedTab'),
  savePlantListStatusCount: (state, counts: Record<PlantStatusKey, number>) => {
    const {status} = state.plantFilterResult;
    return {
      ...state,
      plantStatusCountList: state.plantStatusCountList.map(tab => ({...tab, count: counts[tab.key]})),
      plantFilterResult: {
        ...state.plantFilterResult,
        status: {...status, count: (status.key && counts[status.key]) ?? null},
      },
    };
  },
  copyPlantParamList: state => ({...state, tempPlantParamList: [...state.plantParamList]}),
  removePlantParamListCopy: state => ({...state, tempPlantParamList: null}),
  savePlantParamListCopy: set('tempPlantParamList'),
  savePlantParamList: merge,
  savePlantListSortOrder: merge,
  savePlantListStatus: (state, status: PlantStatusCount) => ({
    ...state,
    plantFilterResult: {...state.plantFilterResult, status},
  }),
  savePlantListFilterResult: mergeInto('plantFilterResult'),
  savePlantTagList: set('plantTagList'),
  savePlantPage: set('plantPage'),
  savePlantList: set('plantList'),
  appendPlantList: (state, rows: PlantRow[]) => ({...state, plantList: [...state.plantList, ...rows]}),
  savePlantAlertCodeList: set('plantAlertCodeList'),
  savePlantListRefreshState: set('plantListRefreshState'),
  savePlantListFollowStatus: (state, {id, following}: Required<PlantRow>) => ({
    ...state,
    plantList: state.plantList.map(row => (row.id === id ? {...row, following} : row)),
  }),
  // The next account starts with the same columns.
  [RESET_DATA_AFTER_LOG_IN]: (state, _, fresh) => ({
    ...fresh(),
    plantShownParamList: state.plantShownParamList,
  }),
});
