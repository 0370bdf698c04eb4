/**
 * Opens screens that are not part of this code base: the native screens that configure a data logger or connect the
 * phone to one nearby, and the service's web page for remote control. The native screens return no result.
 */
import {
  checkAndRequestPermissionForBluetooth,
  checkAndRequestPermissionForCamera,
  checkAndRequestPermissionForWifi,
} from '@/common/phone/permissions';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {GatewayNetConfigMode} from '@/foundation/enums';
import {showToast} from '@/foundation/feedback/toast';
import {buildQueryString} from '@/foundation/http/query';
import {getCurrentLanguage, getLanguageCode4API, i18nt} from '@/foundation/i18n/i18n';
import {DeviceManager, hasNativeScreens, NativeNavigateModule} from '@/foundation/platform/nativeModules';
import {navigateByRoot} from '@/foundation/platform/navigation';
import {getAccessToken, getWholeToken} from '@/foundation/storage/tokens';
import type {DeviceId, GatewayConfigInfo} from '@/store/records/deviceRecord';
import type {PlantId} from '@/store/records/plantListRecord';
import type {OnlineDocument} from '@/store/slices/common';
import {ColorPalette} from '@/theme/palette';
import {isiOS} from '@/theme/screen';
import {convertNetworkingConfig2ConfigType} from './dataLoggers';
import {parseDeviceTypeByType4Config} from './deviceTypes';

type UserId = number | string | null;

/** The data with which the native screens send their own requests to the service. */
const getServiceAccess = async () => ({
  language: getCurrentLanguage(),
  host: (await ApiConfig.API_URL).hostPort,
  token: await getWholeToken(),
});

/** Returns whether this build contains the native screens, and shows a message if it does not. */
function checkHasNativeScreens() {
  if (!hasNativeScreens) showToast(i18nt('demo_account_tips'));
  return hasNativeScreens;
}

const bluetoothModes: string[] = [
  GatewayNetConfigMode.SMARTBLE_LINK.value,
  GatewayNetConfigMode.BLE_MESH_1.value,
];

/**
 * Opens the native screen that connects a data logger to a Wi-Fi network. Returns false if it does not open, because
 * the user refuses a permission or the build does not contain it.
 */
export async function navToNativeWifiConfigModule({
  sn,
  model,
  hardwareVersion,
  initFirmwareVersion,
  networkingConfig,
  deviceType,
  wifiFrequency,
  instructions,
  userId,
}: Omit<GatewayConfigInfo, 'deviceSn'> & {
  sn: string;
  instructions?: OnlineDocument[];
  userId?: UserId;
}): Promise<boolean> {
  const mode = convertNetworkingConfig2ConfigType(networkingConfig);
  if (bluetoothModes.includes(mode) && !(await checkAndRequestPermissionForBluetooth())) return false;
  if (!(await checkAndRequestPermissionForWifi())) return false;

  const {language, host, token} = await getServiceAccess();
  const documents = instructions?.filter(document => document.language === language) ?? [];
  const frequency = wifiFrequency ?? '';
  const user = String(userId ?? '');
  if (isiOS()) {
    DeviceManager.configLogger(
      sn,
      frequency,
      hardwareVersion,
      initFirmwareVersion,
      model,
      mode,
      '',
      language,
      user,
      token,
      host,
      documents,
    );
  } else {
    NativeNavigateModule.startConfig(
      sn,
      parseDeviceTypeByType4Config(deviceType).key,
      frequency,
      mode,
      model,
      hardwareVersion,
      initFirmwareVersion,
      language,
      user,
      host,
      token,
      documents,
    );
  }
  return checkHasNativeScreens();
}

/**
 * Opens the native screen that connects the phone to a nearby data logger. It also opens if the user refuses a
 * permission, because it requests the necessary ones itself.
 */
export async function navToNativeLocalModeModule({
  deviceSn,
  deviceType,
  localCommMode,
  userId,
}: Pick<GatewayConfigInfo, 'deviceType' | 'localCommMode'> & {
  deviceSn: string;
  userId?: UserId;
}): Promise<boolean> {
  await checkAndRequestPermissionForCamera();
  await checkAndRequestPermissionForWifi();
  await checkAndRequestPermissionForBluetooth();

  const {language, host, token} = await getServiceAccess();
  const mode = String(localCommMode ?? '');
  const user = userId == null ? undefined : String(userId);
  if (isiOS()) {
    DeviceManager.addLocalControlWithSn(deviceSn, '', mode, language, host, user ?? null, token);
  } else {
    const kind = parseDeviceTypeByType4Config(deviceType).key;
    NativeNavigateModule.startLocalMode(deviceSn, kind, mode, language, user ?? '', host, token);
  }
  return checkHasNativeScreens();
}

/** Milliseconds. On iOS, the native view cannot open while the menu before it is still closing. */
const MENU_CLOSING_TIME = 500;

/**
 * Opens the service's web page for the remote control of a device. Its URL contains the access token, so it must not
 * be logged or stored.
 */
export async function navToNativeDeviceCtrlModule({
  deviceId,
  productId,
  siteId,
}: {
  deviceId: DeviceId;
  productId?: number | string;
  siteId?: PlantId;
}): Promise<void> {
  const {deviceControlPort} = await ApiConfig.API_URL;
  const url =
    deviceControlPort +
    buildQueryString({
      useMode: 'independentPage',
      platform: ApiConfig.SYSTEM.SYSTEM_NAME,
      deviceId,
      productId,
      stationId: siteId,
      language: getLanguageCode4API(),
      token: await getAccessToken(),
    });
  if (isiOS() && hasNativeScreens) {
    setTimeout(() => DeviceManager.addRemoteControlEvent(url), MENU_CLOSING_TIME);
    return;
  }
  navigateByRoot('WebviewPage', {
    url,
    isPrivate: true,
    // Only for screen readers, because the web page has its own header.
    title: i18nt('DeviceDetailPage_283_1_1'),
    statusBarColor: ColorPalette.white,
    headerShown: false,
    javaScriptInvocatedAfterLoadEnd: "setFnName('back', 'control.onClickBack')",
  });
}
