/** Small requests that screens of several features make: uploads, the plant opened last, the slider. */
import {call, put} from 'typed-redux-saga';
import {checkAndRequestPermissionForCall, PermissionResult} from '@/common/phone/permissions';
import {
  uploadImage,
  uploadWifiConfigLog,
  type PictureFile,
  type WifiConfigLog,
} from '@/common/services/uploadService';
import {requestSlideVerifyEnable} from '@/common/services/verifyService';
import type {EffectBindings} from '@/core/effects/bindings';
import {withLoading} from '@/core/effects/loading';
import type {AppAction} from '@/core/store/action';
import {
  EFFECT_UPDATE_LAST_VIEW_PLANT_ID,
  REQUEST_CALL_PHONE_PERMISSION,
  REQUEST_CHECK_SLIDE_VERIFY,
  REQUEST_UPLOAD_IMAGE,
  UPDATE_CALL_PHONE_PERMISSION,
  UPDATE_LAST_VIEW_PLANT_ID,
  UPLOAD_GATEWAY_CONFIG_LOG,
} from '@/core/store/actionTypes';
import {silently} from '@/foundation/http/silently';
import {saveLastViewPlantId} from '@/foundation/storage/notices';
import {isiOS} from '@/theme/screen';
import type {GoNext} from './answer';

type ImageUpload = PictureFile & {isShowLoading?: boolean; goNextCallback?: GoNext};
type LogUpload = {logs: WifiConfigLog[]; isShowError?: boolean; goNextCallback?: GoNext};

export function* requestUploadImage({payload}: AppAction<ImageUpload>) {
  if (!payload) return;
  const {isShowLoading, goNextCallback, ...picture} = payload;
  const {status = false, data} = yield* withLoading(isShowLoading, function* () {
    return yield* call(uploadImage, picture);
  });
  goNextCallback?.(status, data);
}

/** The caller deletes the records from the phone only when they have arrived. */
export function* saveWifiConfigLog({payload}: AppAction<LogUpload>) {
  if (!payload) return;
  const {logs, isShowError = false, goNextCallback} = payload;
  const errorHandler = isShowError ? undefined : silently.errorHandler;
  const {status = false} = yield* call(uploadWifiConfigLog, logs, errorHandler, silently.fetchErrorHandler);
  goNextCallback?.(status);
}

export function* updateLastViewPlantId({
  payload,
}: AppAction<{plantId: number | string; goNextCallback?: GoNext}>) {
  if (!payload) return;
  yield* call(saveLastViewPlantId, payload.plantId);
  yield* put({type: UPDATE_LAST_VIEW_PLANT_ID, payload: payload.plantId});
  payload.goNextCallback?.(true);
}

/** Whether a slider stands before the verification code. Without an answer the caller goes on without one. */
export function* checkSlideVerifyEnable({
  payload = {},
}: AppAction<{isShowLoading?: boolean; goNextCallback?: GoNext<boolean>}>) {
  const {isShowLoading, goNextCallback} = payload;
  const result = yield* withLoading(isShowLoading, function* () {
    return yield* call(requestSlideVerifyEnable, silently);
  });
  if (result.status === true) goNextCallback?.(true, result.data);
  else goNextCallback?.(false);
}

/** Only Android has a permission for calls. */
export function* requestCallPhone({
  payload = {},
}: AppAction<{goNextCallback?: (outcome: boolean | string) => void}>) {
  if (isiOS()) return payload.goNextCallback?.(PermissionResult.GRANTED);
  const callPhonePermission = yield* call(checkAndRequestPermissionForCall);
  yield* put({type: UPDATE_CALL_PHONE_PERMISSION, payload: {callPhonePermission}});
  payload.goNextCallback?.(callPhonePermission);
}

export const uploadEffects: EffectBindings = {
  [REQUEST_CALL_PHONE_PERMISSION]: requestCallPhone,
  [UPLOAD_GATEWAY_CONFIG_LOG]: saveWifiConfigLog,
  [REQUEST_UPLOAD_IMAGE]: requestUploadImage,
  [EFFECT_UPDATE_LAST_VIEW_PLANT_ID]: updateLastViewPlantId,
  [REQUEST_CHECK_SLIDE_VERIFY]: checkSlideVerifyEnable,
};
