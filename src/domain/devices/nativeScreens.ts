/**
 * Hands a device over to what runs outside this code: setting up a data logger and reaching one nearby are screens of
 * the native part, and remote control is a page of the service. Nothing comes back but whether such a screen opens.
 */
import {
  checkAndRequestPermissionForBluetooth,
  checkAndRequestPermissionForCamera,
  checkAndRequestPermissionForWifi,
} from '@/common/phone/permissions';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {GatewayNetConfigMode} from '@/foundation/enums';
import {showToast} from '@/foundation/feedback/toast';
import {queryOf} from '@/foundation/http/query';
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
import {parseDeviceTypeByType4Config} from './deviceKinds';

type UserId = number | string | null;

/** What both screens need to ask the service themselves. */
const connection = async () => ({
  language: getCurrentLanguage(),
  host: (await ApiConfig.API_URL).hostPort,
  token: await getWholeToken(),
});

/** A build without the native part cannot go on from here, and says so. */
function isOpening() {
  if (!hasNativeScreens) showToast(i18nt('demo_account_tips'));
  return hasNativeScreens;
}

const bluetoothModes: string[] = [
  GatewayNetConfigMode.SMARTBLE_LINK.value,
  GatewayNetConfigMode.BLE_MESH_1.value,
];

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

  const {language, host, token} = await connection();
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
  return isOpening();
}

/** The phone's refusals do not stop it: the screen asks again for what it cannot do without. */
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

  const {language, host, token} = await connection();
  const mode = String(localCommMode ?? '');
  const user = userId == null ? undefined : String(userId);
  if (isiOS()) {
    DeviceManager.addLocalControlWithSn(deviceSn, '', mode, language, host, user ?? null, token);
  } else {
    const kind = parseDeviceTypeByType4Config(deviceType).key;
    NativeNavigateModule.startLocalMode(deviceSn, kind, mode, language, user ?? '', host, token);
  }
  return isOpening();
}

/** The native part of an iPhone cannot open its own view of the page while the menu before it closes. */
const CLOSING_TIME = 500;

/** The address of the page holds the sign-in: it must not be written anywhere. */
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
    queryOf({
      useMode: 'independentPage',
      platform: ApiConfig.SYSTEM.SYSTEM_NAME,
      deviceId,
      productId,
      stationId: siteId,
      language: getLanguageCode4API(),
      token: await getAccessToken(),
    });
  if (isiOS() && hasNativeScreens) {
    setTimeout(() => DeviceManager.addRemoteControlEvent(url), CLOSING_TIME);
    return;
  }
  navigateByRoot('WebviewPage', {
    url,
    isPrivate: true,
    // Only spoken: the page draws a header of its own.
    title: i18nt('DeviceDetailPage_283_1_1'),
    statusBarColor: ColorPalette.white,
    headerShown: false,
    javaScriptInvocatedAfterLoadEnd: "setFnName('back', 'control.onClickBack')",
  });
}
