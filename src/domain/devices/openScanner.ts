/** Opens the scanner for a data logger that belongs to no plant in particular. */
import type {Navigation} from '@/common/navigation/rootStack';
import {
  checkAndRequestPermissionForBluetooth,
  checkAndRequestPermissionForCamera,
  checkAndRequestPermissionForWifi,
} from '@/common/phone/permissions';
import {unlessDemonstration} from '@/common/unlessDemonstration';
import {Constant} from '@/foundation/config/constant';
import {navigateByMerge} from '@/foundation/platform/navigation';

const {WIFI_CONFIG, LOCAL_MODE} = Constant.SCAN_CODE_ACTION;

/** The scanner opens whatever the phone answers: a number can also be typed. */
const openFor = (actionType: typeof WIFI_CONFIG | typeof LOCAL_MODE, questions: (() => Promise<boolean>)[]) =>
  unlessDemonstration(async (navigation: Navigation) => {
    for (const ask of questions) await ask();
    navigateByMerge(navigation, 'ScanPage', {actionType});
  });

/** To put it on a Wi-Fi network. */
export const scanForWifi = openFor(WIFI_CONFIG, [checkAndRequestPermissionForCamera]);
/** To reach it from nearby, without the service. */
export const scanForLocalMode = openFor(LOCAL_MODE, [
  checkAndRequestPermissionForCamera,
  checkAndRequestPermissionForWifi,
  checkAndRequestPermissionForBluetooth,
]);
