/** The slices that make up the store. */
import type {Store} from 'redux';
import type {ThunkDispatch} from 'redux-thunk';
import type {AppAction} from './action';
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
import {plantDetail} from './slices/plantDetail';
import {refreshStatus} from './slices/refreshStatus';
import {region} from './slices/region';
import {registerInfo} from './slices/registerInfo';
import {role} from './slices/role';
import {start} from './slices/start';
import {uiModule} from './slices/uiModule';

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

/** Takes actions, and functions that get `dispatch` and `getState`. */
export type AppDispatch = ThunkDispatch<RootState, undefined, AppAction>;
export type AppStore = Store<RootState, AppAction> & {dispatch: AppDispatch};
