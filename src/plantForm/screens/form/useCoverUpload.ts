import {choosePicture} from '@/common/phone/pictures';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import {REQUEST_UPLOAD_IMAGE} from '@/store/actionTypes';
import {useSave} from '@/store/useSave';
import type {PlantForm} from './usePlantForm';

/** In pixels. Images are cropped to this aspect ratio, and larger ones are scaled down. */
const coverSize = {width: 800, height: 400};

/**
 * Lets the user take or select a cover image, and uploads it immediately. "Save" stays disabled until the upload has
 * ended.
 */
export function useCoverUpload({change}: PlantForm) {
  const {save: upload, isSaving: isUploading} = useSave(REQUEST_UPLOAD_IMAGE);

  const selectAndUpload = async () => {
    if (isUploading) return;
    const picture = await choosePicture(coverSize);
    if (!picture) return;
    upload({...picture, isShowLoading: true}, (ok, uploaded) => {
      if (ok && uploaded?.url) change({stationImage: uploaded.url});
      else showToast(i18nt('uploadimage_2'));
    });
  };
  return {selectImage: () => void selectAndUpload(), isUploading};
}
