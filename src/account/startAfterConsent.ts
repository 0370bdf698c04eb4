/** What must wait until the user has agreed once: the outside SDKs, and the columns of the plant list. */
import {initThirdSDK} from '@/common/phone/thirdSDK';
import {pickPlantParameters} from '@/domain/plants/monitorActions';
import {loadDataAsync, Storage} from '@/foundation/storage/storage';
import type {AppDispatch} from '@/store/rootReducer';

export async function startAfterConsent(dispatch: AppDispatch) {
  await initThirdSDK();
  try {
    const columns = await loadDataAsync<string>(Storage.PLANTLIST_PARAMSELECTED_KEY);
    if (columns) dispatch(pickPlantParameters(JSON.parse(columns)));
  } catch (failure) {
    console.warn('The chosen plant-list columns cannot be read; the usual ones are shown.', failure);
  }
}
