import {UPDATE_CALL_PHONE_PERMISSION, UPDATE_LOCATE_PERMISSION} from '@/store/actionTypes';
import {createSlice} from '@/store/createSlice';

export type NativePermissionState = {locatePermission?: string; callPhonePermission?: boolean};

const initial: NativePermissionState = {};

/** The results of the last requests for the location and the phone call permission. */
export const nativePermission = createSlice(initial, ({merge}) => ({
  [UPDATE_LOCATE_PERMISSION]: merge,
  [UPDATE_CALL_PHONE_PERMISSION]: merge,
}));
