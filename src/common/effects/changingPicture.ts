/** Makes the handler for a picture that stands for somebody: it is uploaded, and the service shows it from then on. */
import {uploadImage, type PictureFile, type StoredPicture} from '@/common/services/uploadService';
import type {Action} from '@/store/action';
import {withLoading} from '@/store/effects/loading';
import {call, type SagaGenerator} from '@/store/effects/saga';
import {dataOf, type FromScreen} from './answer';

/** The screen gets the address under which the picture is stored. */
export const changingPicture = (use: (url: string) => SagaGenerator<{status: boolean}>) =>
  function* ({payload}: Action<PictureFile & FromScreen<StoredPicture>>) {
    const {path, fileName, fileType, goNextCallback, isShowLoading = false} = payload;
    const stored = yield* withLoading(isShowLoading, function* () {
      const picture = dataOf(yield* call(uploadImage, {path, fileName, fileType}));
      if (!picture?.url) return undefined;
      const {status} = yield* use(picture.url);
      return {status, picture};
    });
    if (stored) goNextCallback?.(stored.status, stored.picture);
    else goNextCallback?.(false);
  };
