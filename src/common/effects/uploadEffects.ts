/** Hands pictures and records of this phone to the service. */
import {call} from 'typed-redux-saga';
import {
  uploadImage,
  uploadWifiConfigLog,
  type PictureFile,
  type WifiConfigLog,
} from '@/common/services/uploadService';
import type {EffectBindings} from '@/store/effects/bindings';
import {withLoading} from '@/store/effects/loading';
import type {AppAction} from '@/store/action';
import {REQUEST_UPLOAD_IMAGE, UPLOAD_GATEWAY_CONFIG_LOG} from '@/store/actionTypes';
import {silently} from '@/foundation/http/silently';
import type {FromScreen, GoNext} from './answer';

type ImageUpload = PictureFile & FromScreen;
type LogUpload = {logs: WifiConfigLog[]; isShowError?: boolean; goNextCallback?: GoNext};

export function* requestUploadImage({payload}: AppAction<ImageUpload>) {
  if (!payload) return;
  const {isShowLoading, goNextCallback, ...picture} = payload;
  const {status = false, data} = yield* withLoading(isShowLoading, () => call(uploadImage, picture));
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

export const uploadEffects: EffectBindings = {
  [UPLOAD_GATEWAY_CONFIG_LOG]: saveWifiConfigLog,
  [REQUEST_UPLOAD_IMAGE]: requestUploadImage,
};
