/** Functions that open the scanner for the serial number of a data logger, which does not have to be in a plant. */
import type {Navigation} from '@/common/navigation/rootStack';
import {
  checkAndRequestPermissionForBluetooth,
  checkAndRequestPermissionForCamera,
  checkAndRequestPermissionForWifi,
} from '@/common/phone/permissions';
import {unlessDemoAccount} from '@/common/unlessDemoAccount';
import {Constant} from '@/foundation/config/constant';
import {navigateByMerge} from '@/foundation/platform/navigation';

const {WIFI_CONFIG, LOCAL_MODE} = Constant.SCAN_CODE_ACTION;

/**
 * Creates a function that requests permissions, then opens the scanner. The scanner also opens if the user refuses a
 * permission, because the serial number can be typed.
 */
const createScannerOpener = (
  actionType: typeof WIFI_CONFIG | typeof LOCAL_MODE,
  permissionRequests: (() => Promise<boolean>)[],
) =>
  unlessDemoAccount(async (navigation: Navigation) => {
    for (const requestPermission of permissionRequests) await requestPermission();
    navigateByMerge(navigation, 'ScanPage', {actionType});
  });

/** Opens the scanner to connect a data logger to a Wi-Fi network. */
export const openWifiConfigScanner = createScannerOpener(WIFI_CONFIG, [checkAndRequestPermissionForCamera]);
/** Opens the scanner to connect the phone to a nearby data logger. */
export const openLocalModeScanner = createScannerOpener(LOCAL_MODE, [
  checkAndRequestPermissionForCamera,
  checkAndRequestPermissionForWifi,
  checkAndRequestPermissionForBluetooth,
]);
