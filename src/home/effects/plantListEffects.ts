/** Effect handlers for the plant list of the "Monitor" tab: loading, filtering and sorting it, and following plants. */
import {requestLatestAlert4Plant, requestPlantList} from '@/domain/plants/plantService';
import {setPlantsFollowed} from '@/domain/plants/setPlantsFollowed';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {RefreshState} from '@/foundation/enums';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import {getPlantStatusCountInfoV2} from '@/home/services/statisticsService';
import type {Action} from '@/store/action';
import {
  REQUEST_EDIT_PLANT_FOLLOW_STATUS,
  REQUEST_PLANT_LIST_BY_FILTER,
  REQUEST_PLANT_LIST_BY_SORT,
} from '@/store/actionTypes';
import {oneAtATime} from '@/store/effects/bindings';
import {call, put, type SagaGenerator, select, spawn} from '@/store/effects/saga';
import type {PlantFilterResult, PlantStatusCount} from '@/store/records/plantListDefaults';
import type {PlantId} from '@/store/records/plantListRecord';
import {createPlantListRow} from './createPlantListRow';
import {buildPlantSearchBody, buildStatusCountBody} from './plantFilterBody';
import {reloadTagOptions} from './tagEffects';

/** `callback` is called when the requested page has been stored. */
type CallbackPayload = {callback?: () => void};

type PageRequest = CallbackPayload & {
  page?: number;
  /** The number of pages to load with one request. The default is 1. */
  pageCount?: number;
  sortBy?: string;
  sortOrder?: 'ASC' | 'DESC';
  filterResult?: PlantFilterResult;
};

/** Counts how often the user has followed or unfollowed a plant in the list. */
let followChangeCount = 0;

const getPageSize = (isBusiness: boolean) =>
  isBusiness ? ApiConfig.DEFAULT_LIST_PAGE_SIZE : ApiConfig.PLANT_LIST_PAGE_SIZE;

/**
 * Loads a page of the plant list. Parameters that are missing in the payload are read from the store. Other handlers
 * dispatch the action of this handler instead of calling it, because the action also cancels a pending request.
 */
export function* getPlantList({payload = {}}: Action<PageRequest | undefined>): SagaGenerator<unknown> {
  const initialFollowChangeCount = followChangeCount;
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
  const size = pageCount * getPageSize(isBusiness);

  const {status, data} = yield* call(() =>
    requestPlantList(
      {page, size, 'order.direction': sortOrder, 'order.property': sortBy},
      buildPlantSearchBody(filterResult, isBusiness),
    ),
  );
  if (!status) return yield* setRefreshState(RefreshState.Failure);
  // The user has followed or unfollowed a plant since the request was sent, so the response may be outdated.
  if (initialFollowChangeCount !== followChangeCount)
    return yield* put({type: 'EFFECT/GET_PLANT_LIST', payload});

  const {accountType} = yield* select(state => state.permissionInfo);
  const knownIds = new Set(page > 1 ? monitorList.plantList.map(({id}) => id) : []);
  const rows = data.data
    .map(item => createPlantListRow(item, accountType, monitorList.plantParamList))
    // A plant without an id cannot be opened, and one that has moved to this page is already in the list.
    .filter(({id}) => id != null && !knownIds.has(id) && knownIds.add(id));

  yield* put({type: page === 1 ? 'savePlantList' : 'appendPlantList', payload: rows});
  // A page without new plants also ends the list. Otherwise a service that repeats its last page would be queried
  // forever.
  if (rows.length === 0 || (data.count ?? data.data.length) < size) {
    yield* setRefreshState(RefreshState.NoMoreData);
  } else {
    yield* put({type: 'savePlantPage', payload: page + pageCount});
    yield* setRefreshState(RefreshState.Idle);
  }
  callback?.();
  // Load the alerts in a separate task, because loading the next page cancels this handler.
  if (rows.length > 0)
    yield* spawn(
      addLatestAlerts,
      rows.map(({id}) => id),
    );
}

const setRefreshState = (payload: (typeof RefreshState)[keyof typeof RefreshState]) =>
  put({type: 'savePlantListRefreshState', payload});

function* addLatestAlerts(stationIds: PlantId[]) {
  const {status, data} = yield* call(() => requestLatestAlert4Plant({stationIds, ...withoutErrorMessages}));
  const alerts = status ? data.filter(({id}) => id) : [];
  if (alerts.length > 0) yield* put({type: 'savePlantListAlerts', payload: alerts});
}

/** Loads the list from its first page. The current rows stay until the response arrives. */
function* getFirstPage({callback, pageCount}: Pick<PageRequest, 'callback' | 'pageCount'>) {
  yield* setRefreshState(RefreshState.HeaderRefreshing);
  yield* put({type: 'EFFECT/GET_PLANT_LIST', payload: {page: 1, pageCount, callback}});
}

/** Reloads the number of plants for each status and the tags of the filter, without waiting for the responses. */
function* reloadFilterOptions() {
  yield* put({type: 'EFFECT/GET_MONITOR_COUNT_STATUS'});
  yield* reloadTagOptions();
}

export function* filterPlantList({
  payload,
}: Action<CallbackPayload & {filterResult: Partial<PlantFilterResult>}>) {
  yield* put({type: 'savePlantListFilterResult', payload: payload.filterResult});
  yield* reloadFilterOptions();
  yield* getFirstPage(payload);
}

export function* pickPlantListStatus({
  payload,
}: Action<CallbackPayload & {statusItem: Partial<PlantStatusCount>}>) {
  yield* put({type: 'savePlantListStatus', payload: payload.statusItem});
  yield* getFirstPage(payload);
}

/** Sorts the list by a column. If that is the current one, the direction is reversed. */
export function* sortPlantList({payload}: Action<CallbackPayload & {option: string}>) {
  const {plantSortBy, plantSortOrder} = yield* select(state => state.monitorList);
  const reversedOrder = plantSortOrder === 'ASC' ? 'DESC' : 'ASC';
  yield* put({
    type: 'savePlantListSortOrder',
    payload: {
      plantSortBy: payload.option,
      plantSortOrder: payload.option === plantSortBy ? reversedOrder : plantSortOrder,
    },
  });
  yield* getFirstPage(payload);
}

/**
 * Reloads all loaded pages with one request, so that the list keeps its length. After a change of the filter or sort
 * order, only the first page is loaded.
 */
function* reloadInPlace() {
  const {plantList, isPlantListOutdated} = yield* select(state => state.monitorList);
  const {accountType} = yield* select(state => state.permissionInfo);
  const pages = Math.ceil(plantList.length / getPageSize(checkAccountIsBusiness(accountType)));
  yield* getFirstPage({pageCount: isPlantListOutdated ? 1 : Math.max(pages, 1)});
}

export function* reloadPlantList({payload}: Action<{isInPlace: boolean} | undefined>) {
  yield* reloadFilterOptions();
  yield* payload?.isInPlace ? reloadInPlace() : getFirstPage({});
}

export function* loadMorePlants() {
  // After a failed reload the rows are outdated, so reload them before adding a page.
  const {hasPlantListRefreshFailed} = yield* select(state => state.monitorList);
  if (hasPlantListRefreshFailed) return yield* reloadInPlace();
  yield* setRefreshState(RefreshState.FooterRefreshing);
  yield* put({type: 'EFFECT/GET_PLANT_LIST'});
}

export function* getPlantStatusCount({payload}: Action<{filterResult?: PlantFilterResult} | undefined>) {
  const filter = payload?.filterResult ?? (yield* select(state => state.monitorList.plantFilterResult));
  const {status, data} = yield* call(() =>
    getPlantStatusCountInfoV2(buildStatusCountBody(filter), withoutErrorMessages),
  );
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

/**
 * Follows a plant or, if `following` is true, unfollows it. The star changes before the response arrives, so that users
 * can press several stars in a row.
 */
export function* modifyPlantFollowStatus({
  payload: {id, following},
}: Action<{id: PlantId; following: boolean}>): SagaGenerator<void> {
  const setFollowing = (isFollowed: boolean) =>
    put({type: 'savePlantListFollowStatus', payload: {id, following: isFollowed}});
  yield* setFollowing(!following);
  const outcome = yield* setPlantsFollowed({plantIds: [id], isFollowed: !following});
  if (outcome.status) followChangeCount++;
  // Undo the change if the request has failed. Otherwise set the star again, because the list may have been reloaded in
  // the meantime.
  yield* setFollowing(outcome.status ? !following : following);
  if (!outcome.status && outcome.mayHaveSucceeded)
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
  // Requests for the same plant run one after another, those for different plants in parallel.
  [REQUEST_EDIT_PLANT_FOLLOW_STATUS]: oneAtATime(modifyPlantFollowStatus, ({id}) => id),
};
