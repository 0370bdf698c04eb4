/** Renews the picture of the plant: taken or chosen, and uploaded at once. The form is not saved without it. */
import {choosePicture} from '@/common/phone/pictures';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import {REQUEST_UPLOAD_IMAGE} from '@/store/actionTypes';
import {useSave} from '@/store/useSave';
import type {PlantForm} from './usePlantForm';

/** The shape of the covers in lists. */
const coverSize = {width: 800, height: 400};

export function useCover({change}: PlantForm) {
  const {save: upload, isSaving: isUploading} = useSave(REQUEST_UPLOAD_IMAGE);

  const renew = async () => {
    if (isUploading) return;
    const picture = await choosePicture(coverSize);
    if (!picture) return;
    upload({...picture, isShowLoading: true}, (ok, stored) => {
      if (ok && stored?.url) change({stationImage: stored.url});
      else showToast(i18nt('uploadimage_2'));
    });
  };
  return {renew: () => void renew(), isUploading};
}
