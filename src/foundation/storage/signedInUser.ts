/** What this phone knows of whoever is signed in: the plant looked at last, and whether it is the demonstration. */
import {Constant} from '@/foundation/config/constant';
import {globalStoreRef} from '@/foundation/holders/globalStore';
import {loadDataAsync, saveDataAsync, Storage} from './storage';

const signedInUser = () => globalStoreRef.current?.getState().mine.userInfo;
const lastViewedPlantKey = () => `${Storage.LAST_VIEW_PLANT_ID}${signedInUser()?.id ?? ''}`;

export const getLastViewPlantId = (): Promise<number | string> =>
  loadDataAsync<number | string>(lastViewedPlantKey(), '').catch(() => '');

export const saveLastViewPlantId = (plantId: number | string) => saveDataAsync(lastViewedPlantKey(), plantId);

/** Whether this is the demonstration account, which may look at everything and change nothing. */
export function checkIsDemoModel(): boolean {
  const {EMAIL} = Constant.DEMO_ACCOUNT;
  return EMAIL !== '' && signedInUser()?.email === EMAIL;
}
