/*
 * Collects the slice reducers under the names that their states have in the store, and derives the
 * types of the state, the actions and `dispatch` from them. A new handler in a slice thereby
 * extends the accepted actions without a change here, while a new slice has to be added to
 * `rootReducer`. Apart from that object, everything here exists only for the compiler.
 */
import type {Store} from 'redux';
import type {EffectActions, TypedAction} from './action';
import type {SliceReducer} from './createSlice';
import type {GenericAction} from './effects/genericRequests';
import type {PlantId} from './records/plantListRecord';
import {alert} from './slices/alert';
import {application} from './slices/application';
import {authModule} from './slices/authModule';
import {common} from './slices/common';
import {dataCenter} from './slices/dataCenter';
import {deviceModule} from './slices/deviceModule';
import {forgotPwdInfo} from './slices/forgotPwdInfo';
import {home} from './slices/home';
import {location} from './slices/location';
import {mine} from './slices/mine';
import {monitorList} from './slices/monitorList';
import {nativePermission} from './slices/nativePermission';
import {navigation} from './slices/navigation';
import {permissionInfo} from './slices/permissionInfo';
import {plantDetail, type PlantUpdateType} from './slices/plantDetail';
import {refreshStatus} from './slices/refreshStatus';
import {region} from './slices/region';
import {registerInfo} from './slices/registerInfo';
import {role} from './slices/role';
import {start} from './slices/start';
import {uiModule} from './slices/uiModule';

/** The slices of the store. */
export const rootReducer = {
  refreshStatus,
  navigation,
  registerInfo,
  start,
  location,
  plantDetail,
  mine,
  monitorList,
  home,
  forgotPwdInfo,
  nativePermission,
  common,
  region,
  authModule,
  deviceModule,
  application,
  permissionInfo,
  uiModule,
  role,
  alert,
  dataCenter,
};

export type RootState = {[Key in keyof typeof rootReducer]: ReturnType<(typeof rootReducer)[Key]>};

/**
 * Extracts the handler table from the type of a slice, which `createSlice` keeps for this purpose.
 */
type TableOf<Slice> = Slice extends SliceReducer<any, infer Table> ? Table : never;
type SliceTables = TableOf<(typeof rootReducer)[keyof typeof rootReducer]>;
/**
 * `Table extends unknown` looks at each table of the union separately. A plain `keyof` of the
 * union would yield only the keys that all tables share: for tables with the keys a, b and a, c it
 * gives a instead of a, b, c.
 */
type ActionTypeOf<Table> = Table extends unknown ? keyof Table & string : never;

/**
 * The payload of an action type that slices handle. If several slices handle it, the payload has to suit all of them.
 */
export type SlicePayload<Type, Table = SliceTables> = (
  Table extends Record<Type & string, (state: any, payload: infer Payload, ...rest: any[]) => unknown>
    ? (payload: Payload) => void
    : never
) extends (payload: infer Payload) => void
  ? Payload
  : never;

export type SliceActionType = ActionTypeOf<SliceTables>;
/**
 * Updates of the plant detail must also name their plant, beside the payload.
 */
type SliceActions = {
  [Type in SliceActionType]: TypedAction<Type, SlicePayload<Type>> &
    (Type extends PlantUpdateType ? {plantId: PlantId} : unknown);
};
type HandlerActions = {[Type in keyof EffectActions]: TypedAction<Type, EffectActions[Type]>};

/** All actions that can be dispatched. */
export type AppAction =
  SliceActions[keyof SliceActions] | HandlerActions[keyof HandlerActions] | GenericAction;

/** Accepts thunks and actions. */
export type AppDispatch = {
  /**
   * This overload only describes thunks. Running them needs a store whose middleware supports
   * them.
   */
  <Result>(thunk: (dispatch: AppDispatch, getState: () => RootState) => Result): Result;
  (action: AppAction): AppAction;
};
/**
 * The `dispatch` of Redux accepts plain actions only, so its type is replaced.
 */
export type AppStore = Omit<Store<RootState>, 'dispatch'> & {dispatch: AppDispatch};
