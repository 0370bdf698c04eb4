/** The plant that the signed-in user viewed last, and whether the user is signed in to the demo account. */
import {Constant} from '@/foundation/config/constant';
import {globalStoreRef} from '@/foundation/holders/globalStore';
import {loadDataAsync, saveDataAsync, Storage} from './storage';

const getUser = () => globalStoreRef.current?.getState().mine.userInfo;
const getLastPlantKey = () => `${Storage.LAST_VIEW_PLANT_ID}${getUser()?.id ?? ''}`;

export const getLastViewPlantId = (): Promise<number | string> =>
  loadDataAsync<number | string>(getLastPlantKey(), '').catch(() => '');

export const saveLastViewPlantId = (plantId: number | string) => saveDataAsync(getLastPlantKey(), plantId);

/** Returns true for the demo account, which can view everything but change nothing. */
export function checkIsDemoModel(): boolean {
  const {EMAIL} = Constant.DEMO_ACCOUNT;
  return EMAIL !== '' && getUser()?.email === EMAIL;
}
