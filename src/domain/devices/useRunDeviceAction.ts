import type {MessageKey} from '@/catalogue';
import {isScreenInFront} from '@/common/navigation/isScreenInFront';
import type {Navigation} from '@/common/navigation/rootStack';
import {unlessDemoAccount} from '@/common/unlessDemoAccount';
import type {DeviceAction} from '@/domain/devices/rows/deviceActions';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import {REQUEST_DEVICE_UPGRADE_RIGHT, REQUEST_REMOVE_DEVICE_OF_PLANT} from '@/store/actionTypes';
import {useRequest} from '@/store/useRequest';
import {ColorPalette} from '@/theme/palette';
import {Dialog} from '@/ui/dialogs/Dialog';
import {getDeviceDisplayName, type ListedDevice} from './listedDevice';
import {navToNativeDeviceCtrlModule} from './nativeScreens';
import {useNativeLoggerScreens} from './useNativeLoggerScreens';

type DeviceHandler = (device: ListedDevice) => void;

/** Returns the name with the serial number, because several devices can have the same name. */
function getNameWithSerialNumber(device: ListedDevice) {
  const name = getDeviceDisplayName(device);
  const deviceSn = device.deviceSn ?? '';
  return name.includes(deviceSn) ? name : `${name} ${deviceSn}`;
}

/**
 * Asks for confirmation before a device is removed from its plant. The rows of a list may move just as the user taps,
 * so the prompt names the device.
 */
const confirmUnbinding = (device: ListedDevice, unbind: () => void) =>
  Dialog.showConfirmDialogOrigin({
    title: i18nt('device30'),
    content: `${getNameWithSerialNumber(device)}\n\n${i18nt('devicedetailpage_9')}`,
    positiveClickStr: i18nt('all13'),
    positiveColor: ColorPalette.f92959C,
    positiveClick: () => {},
    negativeClickStr: i18nt('devicedetailpage_10'),
    negativeColor: ColorPalette.textAlertColor,
    negativeClick: unbind,
    canCancelByBackKey: false,
  });

/**
 * Messages for the codes with which the service refuses a firmware update. Code 1 allows it, so its message is only
 * shown if the device has no `productId`.
 */
const upgradeErrors: Partial<Record<string, MessageKey>> = {
  1: 'all126',
  2: 'no_actived_for_upgrade',
  5: 'all126',
  6: 'all127',
};

const showNoDataDialog = () =>
  Dialog.showConfirmDialogOrigin({
    title: i18nt('device30'),
    content: i18nt('device25'),
    positiveClickStr: i18nt('device220'),
    positiveClick: () => {},
  });

type Options = {
  /** Called after the device has been removed from its plant. */
  onUnbound?: () => void;
};

/** Returns a function that runs an action from the menu of a device. */
export function useRunDeviceAction(navigation: Navigation, {onUnbound}: Options = {}) {
  const request = useRequest();
  const {openWifiConfiguration} = useNativeLoggerScreens(navigation);

  const unbind: DeviceHandler = device => {
    const {deviceId, plantId, kind} = device;
    if (plantId === undefined) return;
    const removal = {plantId, deviceIds: [deviceId], deviceType: kind, isShowLoading: true};
    confirmUnbinding(device, () =>
      request(REQUEST_REMOVE_DEVICE_OF_PLANT, removal, ok => ok && onUnbound?.()),
    );
  };

  const upgrade: DeviceHandler = ({deviceId, deviceSn, kind, state, productId, parDeviceId, parDeviceSn}) => {
    if (!deviceSn) return showNoDataDialog();
    request(REQUEST_DEVICE_UPGRADE_RIGHT, {deviceId}, (ok, right) => {
      if (!ok || !isScreenInFront(navigation)) return;
      if (Number(right) === 1 && productId) {
        const device = {deviceId, deviceSn, deviceType: kind, deviceState: state, productId};
        navigation.push('FirmwareHomePage', {...device, parDeviceId, parDeviceSn});
      } else {
        showToast(i18nt(upgradeErrors[String(right)] ?? 'no_device_control_for_upgrade'));
      }
    });
  };

  const handlers: Record<DeviceAction['tag'], DeviceHandler> = {
    remoteControl: unlessDemoAccount(({deviceId, productId, plantId, systemId}) => {
      void navToNativeDeviceCtrlModule({deviceId, productId, siteId: plantId ?? systemId});
    }),
    wifiConfig: unlessDemoAccount(({deviceSn = ''}) => {
      openWifiConfiguration({deviceSn, mustBeKnown: true});
    }),
    editDevice: unlessDemoAccount(({deviceId, plantId, systemId, name}) => {
      if (plantId === undefined || systemId === undefined) return;
      navigation.push('EditDevicePage', {deviceId, systemId, plantId, deviceName: name});
    }),
    unbind: unlessDemoAccount(unbind),
    firmwareUpdate: upgrade,
    linkInfo: ({deviceId, plantId, systemId}) =>
      navigation.push('PlantDeviceLinkInfo', {plantId, systemId, deviceId}),
  };

  return ({tag}: DeviceAction, device: ListedDevice) => handlers[tag](device);
}
