/*
 * Keeps the list of tools, which `saveAppList` replaces and the reset of the account data returns
 * to the default.
 */
import {RESET_DATA_AFTER_LOG_IN} from '@/store/actionTypes';
import {createSlice} from '@/store/createSlice';

/**
 * `as const` keeps the literal numbers, so `appList` accepts only these values.
 */
export const AppType = {WIFI_CONFIG: 0, LOCAL_CONTROL: 1, CHARGE: 2, INSURANCE: 3} as const;

export type ApplicationState = {appList: (typeof AppType)[keyof typeof AppType][]};

const initial: ApplicationState = {appList: [AppType.WIFI_CONFIG, AppType.LOCAL_CONTROL]};

/** The additional tools that are available to the account. */
export const application = createSlice(initial, ({reset, set}) => ({
  saveAppList: set('appList'),
  [RESET_DATA_AFTER_LOG_IN]: reset,
}));
