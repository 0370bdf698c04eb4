/** Uploads images and the log of Wi-Fi configurations. */
import {
  type PictureFile,
  type StoredPicture,
  uploadImage,
  uploadWifiConfigLog,
  type WifiConfigLog,
} from '@/common/services/uploadService';
import {withoutErrorMessages, withoutErrorMessagesExcept401} from '@/foundation/http/withoutErrorMessages';
import type {Action} from '@/store/action';
import {REQUEST_UPLOAD_IMAGE, UPLOAD_GATEWAY_CONFIG_LOG} from '@/store/actionTypes';
import {call} from '@/store/effects/saga';
import {withLoadingOverlay} from '@/store/effects/withLoadingOverlay';
import type {ResultCallback, WithCallback} from './results';

type ImageUpload = PictureFile & WithCallback<StoredPicture>;
type LogUpload = {logs: WifiConfigLog[]; isShowError?: boolean; goNextCallback?: ResultCallback};

/** Shows no error messages, because the screen shows its own. Status 401 still ends the session. */
export function* requestUploadImage({payload}: Action<ImageUpload>) {
  const {isShowLoading, goNextCallback, ...picture} = payload;
  const {status = false, data} = yield* withLoadingOverlay(isShowLoading, () =>
    call(uploadImage, picture, withoutErrorMessagesExcept401()),
  );
  goNextCallback?.(status, data);
}

/** Uploads log records. If the callback receives `true`, the caller deletes the records from the phone. */
export function* saveWifiConfigLog({payload}: Action<LogUpload>) {
  const {logs, isShowError = false, goNextCallback} = payload;
  const handlers = isShowError
    ? {fetchErrorHandler: withoutErrorMessages.fetchErrorHandler}
    : withoutErrorMessages;
  const {status = false} = yield* call(uploadWifiConfigLog, logs, handlers);
  goNextCallback?.(status);
}

export const uploadEffects = {
  [UPLOAD_GATEWAY_CONFIG_LOG]: saveWifiConfigLog,
  [REQUEST_UPLOAD_IMAGE]: requestUploadImage,
};
