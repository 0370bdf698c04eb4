/** What the system answered to the last request of two permissions. */
import {UPDATE_CALL_PHONE_PERMISSION, UPDATE_LOCATE_PERMISSION} from '@/store/actionTypes';
import {createSlice} from '@/store/createSlice';

export type NativePermissionState = {locatePermission?: string; callPhonePermission?: boolean};

const initial: NativePermissionState = {};

export const nativePermission = createSlice(initial, ({merge}) => ({
  [UPDATE_LOCATE_PERMISSION]: merge,
  [UPDATE_CALL_PHONE_PERMISSION]: merge,
}));
