/** What must be there before the first screen: the language and the store. */
import {initTips} from '@/common/phone/permissions';
import {initI18n} from '@/foundation/i18n/i18n';
import {forgetFormerInstallation} from '@/foundation/storage/firstStart';
import type {AppStore} from '@/store/rootReducer';
import {createAppStore} from './createAppStore';
import {permissionTips} from './permissionTips';

let store: AppStore | undefined;
let preparation: Promise<AppStore> | undefined;

/** Called before anything is drawn, so that where storage answers at once the first drawing has all it needs. */
export const prepareApp = (): Promise<AppStore> => (preparation ??= prepare());

/** The store if it is there by now. */
export const preparedStore = () => store;

async function prepare() {
  await Promise.all([forgetFormerInstallation(), initI18n()]);
  store = createAppStore();
  initTips(permissionTips());
  return store;
}
