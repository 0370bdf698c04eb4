/** The plant list of the monitor tab: its pages, the counts of its status tabs, its tags and whom one follows. */
import {followPlants} from '@/domain/plants/followPlants';
import {requestLatestAlert4Plant, requestPlantList} from '@/domain/plants/plantService';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {RefreshState} from '@/foundation/enums';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {silently} from '@/foundation/http/silently';
import {getPlantStatusCountInfoV2} from '@/home/services/statisticsService';
import type {Action} from '@/store/action';
import {
  REQUEST_EDIT_PLANT_FOLLOW_STATUS,
  REQUEST_PLANT_LIST_BY_FILTER,
  REQUEST_PLANT_LIST_BY_SORT,
} from '@/store/actionTypes';
import {saving} from '@/store/effects/bindings';
import {call, put, select, spawn, type SagaGenerator} from '@/store/effects/saga';
import type {PlantFilterResult, PlantStatusCount} from '@/store/records/plantListDefaults';
import type {PlantId} from '@/store/records/plantListRecord';
import {countingBodyOf, searchBodyOf} from './plantFilterBody';
import {plantListRowOf} from './plantListRow';
import {renewTagOptions} from './tagEffects';

/** Called when a page has been stored. */
type Stored = {callback?: () => void};

type PlantPage = Stored & {
  page?: number;
  /** How many pages to ask for at once. */
  pageCount?: number;
  sortBy?: string;
  sortOrder?: 'ASC' | 'DESC';
  filterResult?: PlantFilterResult;
};

/** Several actions ask for pages. Only the answer to the last question belongs into the list. */
let lastQuestion = 0;

/** How often plants have been followed from the list, or not any more. */
let followChanges = 0;

const pageSizeOf = (isBusiness: boolean) =>
  isBusiness ? ApiConfig.DEFAULT_LIST_PAGE_SIZE : ApiConfig.PLANT_LIST_PAGE_SIZE;

/** Asks for one page. What is not said is as the list has it at present. */
export function* getPlantList({payload = {}}: Action<PlantPage | undefined>): SagaGenerator<unknown> {
  const question = ++lastQuestion;
  const changesBefore = followChanges;
  const {monitorList, permissionInfo} = yield* select(state => state);
  const {
    page = monitorList.plantPage,
    pageCount = 1,
    sortBy = monitorList.plantSortBy,
    sortOrder = monitorList.plantSortOrder,
    filterResult = monitorList.plantFilterResult,
    callback,
  } = payload;
  const isBusiness = checkAccountIsBusiness(permissionInfo.accountType);
  const size = pageCount * pageSizeOf(isBusiness);

  const {status, data} = yield* call(() =>
    requestPlantList(
      {page, size, 'order.direction': sortOrder, 'order.property': sortBy},
      searchBodyOf(filterResult, isBusiness),
    ),
  );
  if (question !== lastQuestion) return;
  if (!status) return yield* showState(RefreshState.Failure);
  // A slow answer may tell of the time before a star was pressed.
  if (changesBefore !== followChanges) return yield* getPlantList({type: 'EFFECT/GET_PLANT_LIST', payload});

  const {accountType} = yield* select(state => state.permissionInfo);
  const known = new Set(page > 1 ? monitorList.plantList.map(({id}) => id) : []);
  const rows = data.data
    .map(item => plantListRowOf(item, accountType, monitorList.plantParamList))
    // Without its id a plant can be neither opened nor told from others.
    .filter(({id}) => id != null && !known.has(id) && known.add(id));

  yield* put({type: page === 1 ? 'savePlantList' : 'appendPlantList', payload: rows});
  // A service that brings nothing new would be asked for ever.
  if (rows.length === 0 || (data.count ?? data.data.length) < size) {
    yield* showState(RefreshState.NoMoreData);
  } else {
    yield* put({type: 'savePlantPage', payload: page + pageCount});
    yield* showState(RefreshState.Idle);
  }
  callback?.();
  // Nobody waits for them, and the next page must not end their request.
  if (rows.length > 0)
    yield* spawn(
      addLatestAlerts,
      rows.map(({id}) => id),
    );
}

const showState = (payload: (typeof RefreshState)[keyof typeof RefreshState]) =>
  put({type: 'savePlantListRefreshState', payload});

function* addLatestAlerts(stationIds: PlantId[]) {
  const {status, data} = yield* call(() => requestLatestAlert4Plant({stationIds, ...silently}));
  const alerts = status ? data.filter(({id}) => id) : [];
  if (alerts.length > 0) yield* put({type: 'savePlantListAlerts', payload: alerts});
}

/** The rows that are there stay until the first page has come. */
function* getFirstPage({callback, pageCount}: Pick<PlantPage, 'callback' | 'pageCount'>) {
  yield* showState(RefreshState.HeaderRefreshing);
  yield* getPlantList({type: 'EFFECT/GET_PLANT_LIST', payload: {page: 1, pageCount, callback}});
}

/** The counts and the tags that go with the list. They come when they come. */
function* refreshFilterChoices() {
  yield* put({type: 'EFFECT/GET_MONITOR_COUNT_STATUS'});
  yield* renewTagOptions();
}

export function* filterPlantList({payload}: Action<Stored & {filterResult: Partial<PlantFilterResult>}>) {
  yield* put({type: 'savePlantListFilterResult', payload: payload.filterResult});
  yield* refreshFilterChoices();
  yield* getFirstPage(payload);
}

export function* pickPlantListStatus({payload}: Action<Stored & {statusItem: Partial<PlantStatusCount>}>) {
  yield* put({type: 'savePlantListStatus', payload: payload.statusItem});
  yield* getFirstPage(payload);
}

/** The order by the same column again turns it round. */
export function* sortPlantList({payload}: Action<Stored & {option: string}>) {
  const {plantSortBy, plantSortOrder} = yield* select(state => state.monitorList);
  const turned = plantSortOrder === 'ASC' ? 'DESC' : 'ASC';
  yield* put({
    type: 'savePlantListSortOrder',
    payload: {
      plantSortBy: payload.option,
      plantSortOrder: payload.option === plantSortBy ? turned : plantSortOrder,
    },
  });
  yield* getFirstPage(payload);
}

/** All rows come anew, and not the first page alone. */
function* renewInPlace() {
  const {plantList, isPlantListOutdated} = yield* select(state => state.monitorList);
  const {accountType} = yield* select(state => state.permissionInfo);
  const pages = Math.ceil(plantList.length / pageSizeOf(checkAccountIsBusiness(accountType)));
  yield* getFirstPage({pageCount: isPlantListOutdated ? 1 : Math.max(pages, 1)});
}

export function* reloadPlantList({payload}: Action<{isInPlace: boolean} | undefined>) {
  yield* refreshFilterChoices();
  yield* payload?.isInPlace ? renewInPlace() : getFirstPage({});
}

export function* loadMorePlants() {
  // There is no use in adding to rows that could not be renewed.
  const {hasPlantListRefreshFailed} = yield* select(state => state.monitorList);
  if (hasPlantListRefreshFailed) return yield* renewInPlace();
  yield* showState(RefreshState.FooterRefreshing);
  yield* getPlantList({type: 'EFFECT/GET_PLANT_LIST'});
}

export function* getPlantStatusCount({payload}: Action<{filterResult?: PlantFilterResult} | undefined>) {
  const filter = payload?.filterResult ?? (yield* select(state => state.monitorList.plantFilterResult));
  const {status, data} = yield* call(() => getPlantStatusCountInfoV2(countingBodyOf(filter), silently));
  if (!status) return;
  yield* put({
    type: 'savePlantListStatusCount',
    payload: {
      all: data.total,
      normal: data.communicationNormal,
      building: data.communicationNoDevice,
      allOffline: data.communicationAllOffline,
      partlyOffline: data.communicationPartialOffline,
      noAlert: data.alertNormal,
      alert: data.alertAlerting,
    },
  });
}

/** `following` is how it was before. The star turns with the press: people press one after another. */
export function* modifyPlantFollowStatus({
  payload: {id, following},
}: Action<{id: PlantId; following: boolean}>): SagaGenerator<void> {
  const show = (isFollowed: boolean) =>
    put({type: 'savePlantListFollowStatus', payload: {id, following: isFollowed}});
  yield* show(!following);
  const outcome = yield* followPlants({plantIds: [id], isFollowed: !following});
  if (outcome.status) followChanges++;
  // The list may have been renewed meanwhile.
  yield* show(outcome.status ? !following : following);
  if (!outcome.status && outcome.mayBeDone)
    yield* put({type: 'EFFECT/RELOAD_PLANT_LIST', payload: {isInPlace: true}});
}

export const plantListEffects = {
  [REQUEST_PLANT_LIST_BY_FILTER]: filterPlantList,
  'EFFECT/PICK_PLANT_LIST_STATUS': pickPlantListStatus,
  [REQUEST_PLANT_LIST_BY_SORT]: sortPlantList,
  'EFFECT/RELOAD_PLANT_LIST': reloadPlantList,
  'EFFECT/GET_MORE_PLANTS': loadMorePlants,
  'EFFECT/GET_PLANT_LIST': getPlantList,
  'EFFECT/GET_MONITOR_COUNT_STATUS': getPlantStatusCount,
  // Every row gets its answer, also when the next one has been tapped meanwhile.
  [REQUEST_EDIT_PLANT_FOLLOW_STATUS]: saving(modifyPlantFollowStatus, ({id}) => id),
};
