import type {MessageKey} from '@/catalogue';
import {Constant} from '@/foundation/config/constant';
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import {changeLanguage, i18nt} from '@/foundation/i18n/i18n';
import {Storage} from '@/foundation/storage/storage';
import {isiOS} from '@/theme/screen';
import {NativeNavigateModule, NativePushModule} from './nativeModules';
import {restartApp} from './restart';

/** Changes the language and restarts the application, because texts that are already shown do not change otherwise. */
export async function handleLanguageChange({languageCode}: {languageCode: string}): Promise<void> {
  // Blocks input while the texts load, because the restart would discard it.
  LoadingManager.startShowLoading();
  try {
    await changeLanguage(languageCode);
    await restartApp();
  } finally {
    LoadingManager.dismissLoading();
  }
}

/** Stops push notifications for the user who signs out. */
export function clearJpushInfo(): void {
  if (!Constant.JPUSH.APP_KEY) return;
  void NativePushModule.deleteAlias(Storage.ALIAS_SEQUENCE);
  void NativePushModule.clearBadge();
}

export const checkIsGoogleChannel = async (): Promise<boolean> =>
  !isiOS() && (await NativeNavigateModule.getChannelValue()) === 'googleplay';

/**
 * Returns whether the application checks for updates when it starts. Google Play installs updates automatically, and
 * does not allow other ways to update.
 */
export const checkIsNeedAppUpgrade4Auto = async (): Promise<boolean> => !(await checkIsGoogleChannel());

/**
 * Returns whether the user can check for updates. This is not possible on an iPhone, or if Google Play installs
 * updates.
 */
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

/** Returns the title of the scan page for one of `SCAN_CODE_ACTION`. */
export const formatScanPageTitle = (action?: number): string =>
  i18nt((action !== undefined && scanTitles[action]) || 'scan_page_title_1');
