/*
 * Keeps one refresh state for each page prefix. The initial state and the table of reducers are
 * built from the same list, so a new prefix gets its `Idle` entry and its action without further
 * code here. The action type is the prefix followed by `UPDATE_UI_STATUS`.
 */
import {RefreshStateType, type RefreshStateName} from '@/foundation/enums';
import {REDUCER_REFRESH_PATH_PREFIX, UPDATE_UI_STATUS, type RefreshPathPrefix} from '@/store/actionTypes';
import {createSlice, type PayloadReducer} from '@/store/createSlice';

export type UiModuleState = {refreshStatus: Record<RefreshPathPrefix, RefreshStateName>};

const pages = Object.values(REDUCER_REFRESH_PATH_PREFIX);

type PageAction = `${RefreshPathPrefix}${typeof UPDATE_UI_STATUS}`;

/**
 * The payload is the refresh state itself. The entries of the other pages are copied unchanged.
 */
const createPageReducer =
  (page: RefreshPathPrefix): PayloadReducer<UiModuleState, RefreshStateName> =>
  (state, refreshState) => ({...state, refreshStatus: {...state.refreshStatus, [page]: refreshState}});

const initial = {
  refreshStatus: Object.fromEntries(pages.map(page => [page, RefreshStateType.Idle])),
} as UiModuleState;

/** The loading states of pages, which are set by their effect handlers. */
export const uiModule = createSlice(
  initial,
  () =>
    Object.fromEntries(pages.map(page => [page + UPDATE_UI_STATUS, createPageReducer(page)])) as Record<
      PageAction,
      PayloadReducer<UiModuleState, RefreshStateName>
    >,
);
