import {initThirdSDK} from '@/common/phone/thirdSDK';
import {pickPlantParameters} from '@/domain/plants/plantListActions';
import {loadDataAsync, Storage} from '@/foundation/storage/storage';
import type {AppDispatch} from '@/store/rootReducer';

/**
 * Starts the third-party SDKs, which must not run before the user has accepted the agreements. Also loads the selected
 * columns of the plant list.
 */
export async function initializeAfterConsent(dispatch: AppDispatch) {
  await initThirdSDK();
  try {
    const columns = await loadDataAsync<string>(Storage.PLANTLIST_PARAMSELECTED_KEY);
    if (columns) dispatch(pickPlantParameters(JSON.parse(columns)));
  } catch (failure) {
    console.warn(
      'The selected columns of the plant list could not be loaded. The default columns are shown.',
      failure,
    );
  }
}
