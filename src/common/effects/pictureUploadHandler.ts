import {type PictureFile, type StoredPicture, uploadImage} from '@/common/services/uploadService';
import type {Action} from '@/store/action';
import {call, type SagaGenerator} from '@/store/effects/saga';
import {withLoadingOverlay} from '@/store/effects/withLoadingOverlay';
import {getData, type WithCallback} from './results';

/**
 * Creates the handler that replaces the picture of a user or the logo of an organisation. It uploads the image, and
 * then calls `saveUrl` to store the URL in the record of the user or the organisation. The screen receives the URL as
 * well.
 */
export const createPictureUploadHandler = (saveUrl: (url: string) => SagaGenerator<{status: boolean}>) =>
  function* ({payload}: Action<PictureFile & WithCallback<StoredPicture>>) {
    const {path, fileName, fileType, goNextCallback, isShowLoading = false} = payload;
    const stored = yield* withLoadingOverlay(isShowLoading, function* () {
      const picture = getData(yield* call(uploadImage, {path, fileName, fileType}));
      if (!picture?.url) return undefined;
      const {status} = yield* saveUrl(picture.url);
      return {status, picture};
    });
    if (stored) goNextCallback?.(stored.status, stored.picture);
    else goNextCallback?.(false);
  };
