import {
  type AndroidPermission,
  checkAndRequestPermissionForCall,
  checkPermission,
  type IosPermission,
  PermissionResult,
  type PermissionStatus,
} from '@/common/phone/permissions';
import {requestSystemPermission} from '@/common/phone/permissionService';
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import type {Action} from '@/store/action';
import {
  CHECK_AND_REQUEST_PERMISSION,
  REQUEST_CALL_PHONE_PERMISSION,
  UPDATE_CALL_PHONE_PERMISSION,
} from '@/store/actionTypes';
import {call, delay, put, spawn} from '@/store/effects/saga';
import {isiOS} from '@/theme/screen';
import {showPermissionTip} from '@/ui/dialogs/PermissionTip';
import type {ResultCallback} from '@/common/effects/results';

type PermissionRequest = {
  ios?: IosPermission;
  android?: AndroidPermission;
  /** The title and the text of the explanation that is shown beside the prompt of the system. */
  title: string;
  content: string;
  isShowLoading?: boolean;
  goNextCallback?: ResultCallback<PermissionStatus>;
};

const {GRANTED, DENIED} = PermissionResult;
/** Milliseconds for the user to read the explanation before the system shows its prompt. */
const READING_TIME = 1000;

export function* checkAndRequestPermission({payload}: Action<PermissionRequest>) {
  const {ios, android, isShowLoading, goNextCallback} = payload;
  // No code hides this loading overlay. It disappears after its timeout.
  if (isShowLoading) LoadingManager.showLoading();

  const current = yield* call(checkPermission, {ios, android});
  if (current.result === DENIED) yield* spawn(explainAndRequest, payload);
  else goNextCallback?.(current.status, current.result);
  return current;
}

/** Runs in a separate task, so that a new request does not close an explanation that the user is reading. */
function* explainAndRequest({ios, android, title, content, goNextCallback}: PermissionRequest) {
  const permission = isiOS() ? ios : android;
  if (!permission) return;
  const closeTip = showPermissionTip({title, content});
  try {
    yield* delay(READING_TIME);
    const result = yield* call(requestSystemPermission, permission);
    goNextCallback?.(result === GRANTED, result);
  } catch (failure) {
    console.error(`The permission "${permission}" could not be requested.`, failure);
  } finally {
    closeTip();
  }
}

/** Only Android requires a permission for phone calls. */
export function* requestCallPhone({
  payload = {},
}: Action<{goNextCallback?: (outcome: boolean | string) => void} | undefined>) {
  if (isiOS()) return payload.goNextCallback?.(GRANTED);
  const callPhonePermission = yield* call(checkAndRequestPermissionForCall);
  yield* put({type: UPDATE_CALL_PHONE_PERMISSION, payload: {callPhonePermission}});
  payload.goNextCallback?.(callPhonePermission);
}

export const phonePermissionEffects = {
  [CHECK_AND_REQUEST_PERMISSION]: checkAndRequestPermission,
  [REQUEST_CALL_PHONE_PERMISSION]: requestCallPhone,
};
