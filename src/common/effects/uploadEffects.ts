/** Uploads images and the log of Wi-Fi configurations. */
import {
  uploadImage,
  uploadWifiConfigLog,
  type PictureFile,
  type StoredPicture,
  type WifiConfigLog,
} from '@/common/services/uploadService';
import {silently, unlessSignInEnded} from '@/foundation/http/silently';
import type {Action} from '@/store/action';
import {REQUEST_UPLOAD_IMAGE, UPLOAD_GATEWAY_CONFIG_LOG} from '@/store/actionTypes';
import {withLoading} from '@/store/effects/loading';
import {call} from '@/store/effects/saga';
import type {FromScreen, GoNext} from './answer';

type ImageUpload = PictureFile & FromScreen<StoredPicture>;
type LogUpload = {logs: WifiConfigLog[]; isShowError?: boolean; goNextCallback?: GoNext};

/** Shows no error messages, because the screen shows its own. Status 401 still ends the session. */
export function* requestUploadImage({payload}: Action<ImageUpload>) {
  const {isShowLoading, goNextCallback, ...picture} = payload;
  const {status = false, data} = yield* withLoading(isShowLoading, () =>
    call(uploadImage, picture, unlessSignInEnded()),
  );
  goNextCallback?.(status, data);
}

/** The caller deletes the records from the phone if the callback receives `true`. */
export function* saveWifiConfigLog({payload}: Action<LogUpload>) {
  const {logs, isShowError = false, goNextCallback} = payload;
  const handlers = isShowError ? {fetchErrorHandler: silently.fetchErrorHandler} : silently;
  const {status = false} = yield* call(uploadWifiConfigLog, logs, handlers);
  goNextCallback?.(status);
}

export const uploadEffects = {
  [UPLOAD_GATEWAY_CONFIG_LOG]: saveWifiConfigLog,
  [REQUEST_UPLOAD_IMAGE]: requestUploadImage,
};
