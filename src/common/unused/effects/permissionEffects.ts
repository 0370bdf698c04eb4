/** Asks for permissions on behalf of any screen. */
import {
  checkAndRequestPermissionForCall,
  checkPermission,
  PermissionResult,
  type AndroidPermission,
  type IosPermission,
  type PermissionAnswer,
} from '@/common/phone/permissions';
import {requestFromSystem} from '@/common/phone/permissionService';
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
import type {GoNext} from '@/common/effects/answer';

/**
 * `ios` and `android` are both optional, and only the one for the current platform is requested
 * from the system.
 */
type PermissionRequest = {
  ios?: IosPermission;
  android?: AndroidPermission;
  /** The explanation. */
  title: string;
  content: string;
  isShowLoading?: boolean;
  goNextCallback?: GoNext<PermissionAnswer>;
};

const {GRANTED, DENIED} = PermissionResult;
/** To read what the permission is for, before the system asks. */
const READING_TIME = 1000;

/**
 * Returns the status found before any prompt. When that is DENIED, the user's decision arrives
 * only through `goNextCallback`, so a caller that needs it cannot rely on the returned answer.
 */
export function* checkAndRequestPermission({payload}: Action<PermissionRequest>) {
  const {ios, android, isShowLoading, goNextCallback} = payload;
  // The overlay goes by itself.
  if (isShowLoading) LoadingManager.showLoading();

  const answer = yield* call(checkPermission, {ios, android});
  // The spawned task is detached, so this generator returns without waiting for the reading time
  // or the prompt. Every other result is reported at once.
  if (answer.result === DENIED) yield* spawn(explainAndRequest, payload);
  else goNextCallback?.(answer.status, answer.result);
  return answer;
}

/** Goes on when another screen asks meanwhile: the user is already reading. */
function* explainAndRequest({ios, android, title, content, goNextCallback}: PermissionRequest) {
  const permission = isiOS() ? ios : android;
  // Without a permission for this platform there is nothing to request, so no explanation opens
  // and the callback is not called.
  if (!permission) return;
  const closeTip = showPermissionTip({title, content});
  // The explanation is already open here, so `finally` has to close it after an answer, a failure
  // or a cancellation of the task.
  try {
    yield* delay(READING_TIME);
    const answer = yield* call(requestFromSystem, permission);
    // Only GRANTED counts as true. Any other answer arrives as false, with the answer itself as
    // the second argument.
    goNextCallback?.(answer === GRANTED, answer);
  } catch (failure) {
    console.error(`The system cannot be asked for "${permission}".`, failure);
  } finally {
    closeTip();
  }
}

/** Only Android has a permission for calls. */
export function* requestCallPhone({
  payload = {},
}: Action<{goNextCallback?: (outcome: boolean | string) => void} | undefined>) {
  // On iOS the callback hears GRANTED immediately, and the store is not updated.
  if (isiOS()) return payload.goNextCallback?.(GRANTED);
  const callPhonePermission = yield* call(checkAndRequestPermissionForCall);
  // The store is updated before the callback runs, so a callback that reads the store finds the
  // new value.
  yield* put({type: UPDATE_CALL_PHONE_PERMISSION, payload: {callPhonePermission}});
  payload.goNextCallback?.(callPhonePermission);
}

export const permissionEffects = {
  [CHECK_AND_REQUEST_PERMISSION]: checkAndRequestPermission,
  [REQUEST_CALL_PHONE_PERMISSION]: requestCallPhone,
};
