/** What concerns the application as a whole: its language, its updates, its push messages, its scan page. */
import type {MessageKey} from '@/catalogue';
import {Constant} from '@/foundation/config/constant';
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import {changeLanguage, i18nt} from '@/foundation/i18n/i18n';
import {Storage} from '@/foundation/storage/storage';
import {isiOS} from '@/theme/screen';
import {NativeNavigateModule, NativePushModule} from './nativeModules';
import {restartApp} from './restart';

/** Texts that are on the screen already change only with a restart. */
export async function handleLanguageChange({languageCode}: {languageCode: string}): Promise<void> {
  // The texts may take a while, and what somebody begins meanwhile would be lost.
  LoadingManager.startShowLoading();
  try {
    await changeLanguage(languageCode);
    await restartApp();
  } finally {
    LoadingManager.dismissLoading();
  }
}

/** This phone gets no further messages for the user who leaves. */
export function clearJpushInfo(): void {
  if (!Constant.JPUSH.APP_KEY) return;
  void NativePushModule.deleteAlias(Storage.ALIAS_SEQUENCE);
  void NativePushModule.clearBadge();
}

export const checkIsGoogleChannel = async (): Promise<boolean> =>
  !isiOS() && (await NativeNavigateModule.getChannelValue()) === 'googleplay';

/** Google Play updates its applications itself and wants nobody else to. */
export const checkIsNeedAppUpgrade4Auto = async (): Promise<boolean> => !(await checkIsGoogleChannel());

/** On an iPhone nobody can ask for an update by hand. */
export const checkIsNeedAppUpgrade4Manual = async (): Promise<boolean> =>
  !isiOS() && !(await checkIsGoogleChannel());

const {WIFI_CONFIG, LOCAL_MODE, COMM_CHECK, CREATE_PLANT_2_ADD, ADD_COLLECTOR_2_PLANT} =
  Constant.SCAN_CODE_ACTION;

const scanTitles: Partial<Record<number, MessageKey>> = {
  [WIFI_CONFIG]: 'scan_page_title_2',
  [LOCAL_MODE]: 'scan_page_title_3',
  [COMM_CHECK]: 'scan_page_title_4',
  [CREATE_PLANT_2_ADD]: 'scan_page_title_5',
  [ADD_COLLECTOR_2_PLANT]: 'scan_page_title_6',
};

/** The title of the scan page for one of `SCAN_CODE_ACTION`. */
export const formatScanPageTitle = (action?: number): string =>
  i18nt((action !== undefined && scanTitles[action]) || 'scan_page_title_1');
