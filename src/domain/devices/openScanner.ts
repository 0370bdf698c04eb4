/** Opens the scanner for a data logger that belongs to no plant in particular. */
import type {Navigation} from '@/common/navigation/rootStack';
import {
  checkAndRequestPermissionForBluetooth,
  checkAndRequestPermissionForCamera,
  checkAndRequestPermissionForWifi,
} from '@/common/phone/permissions';
import {Constant} from '@/foundation/config/constant';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {checkIsDemoModel} from '@/foundation/storage/signedInUser';

const {WIFI_CONFIG, LOCAL_MODE} = Constant.SCAN_CODE_ACTION;

/** The scanner opens whatever the phone answers: a number can also be typed. */
const openFor =
  (actionType: typeof WIFI_CONFIG | typeof LOCAL_MODE, questions: (() => Promise<boolean>)[]) =>
  async (navigation: Navigation) => {
    if (checkIsDemoModel()) return showToast(i18nt('demo_account_tips'));
    for (const ask of questions) await ask();
    navigateByMerge(navigation, 'ScanPage', {actionType});
  };

/** To put it on a Wi-Fi network. */
export const scanForWifi = openFor(WIFI_CONFIG, [checkAndRequestPermissionForCamera]);
/** To reach it from nearby, without the service. */
export const scanForLocalMode = openFor(LOCAL_MODE, [
  checkAndRequestPermissionForCamera,
  checkAndRequestPermissionForWifi,
  checkAndRequestPermissionForBluetooth,
]);
