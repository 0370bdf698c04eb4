/** Does what the menu of a device offers, wherever the device stands in a list. */
import type {MessageKey} from '@/catalogue';
import {isInFront} from '@/common/navigation/isInFront';
import type {Navigation} from '@/common/navigation/rootStack';
import type {DeviceAction} from '@/domain/devices/rows/deviceActions';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import {checkIsDemoModel} from '@/foundation/storage/signedInUser';
import {REQUEST_DEVICE_UPGRADE_RIGHT, REQUEST_REMOVE_DEVICE_OF_PLANT} from '@/store/actionTypes';
import {useAsk} from '@/store/useAsk';
import {ColorPalette} from '@/theme/palette';
import {Dialog} from '@/ui/dialogs/Dialog';
import {shownNameOf, type ListedDevice} from './listedDevice';
import {navToNativeDeviceCtrlModule} from './nativeScreens';
import {useLoggerScreens} from './useLoggerScreens';

type Does = (device: ListedDevice) => void;

/** Several may have the same name, or none. */
function fullNameOf(device: ListedDevice) {
  const name = shownNameOf(device);
  const deviceSn = device.deviceSn ?? '';
  return name.includes(deviceSn) ? name : `${name} ${deviceSn}`;
}

/** The demonstration account looks at everything and changes nothing. */
const notInDemonstration =
  (act: Does): Does =>
  device =>
    checkIsDemoModel() ? showToast(i18nt('demo_account_tips')) : act(device);

/** Asks before a device leaves its plant. Rows can move under the finger, so the question says which one it is. */
const confirmUnbinding = (device: ListedDevice, unbind: () => void) =>
  Dialog.showConfirmDialogOrigin({
    title: i18nt('device30'),
    content: `${fullNameOf(device)}\n\n${i18nt('devicedetailpage_9')}`,
    positiveClickStr: i18nt('all13'),
    positiveColor: ColorPalette.f92959C,
    positiveClick: () => {},
    negativeClickStr: i18nt('devicedetailpage_10'),
    negativeColor: ColorPalette.textAlertColor,
    negativeClick: unbind,
    canCancelByBackKey: false,
  });

/** Why new firmware cannot be sent, by the answer of the service. 1 allows it, if the model of the device is known. */
const upgradeRefusals: Partial<Record<string, MessageKey>> = {
  1: 'all126',
  2: 'no_actived_for_upgrade',
  5: 'all126',
  6: 'all127',
};

const tellNothingIsKnown = () =>
  Dialog.showConfirmDialogOrigin({
    title: i18nt('device30'),
    content: i18nt('device25'),
    positiveClickStr: i18nt('device220'),
    positiveClick: () => {},
  });

type Options = {
  /** Called once the device has left its plant. */
  onUnbound?: () => void;
};

export function useDeviceActions(navigation: Navigation, {onUnbound}: Options = {}) {
  const ask = useAsk();
  const {openWifiConfiguration} = useLoggerScreens(navigation);

  const unbind: Does = device => {
    const {deviceId, plantId, kind} = device;
    if (plantId === undefined) return;
    const removal = {plantId, deviceIds: [deviceId], deviceType: kind, isShowLoading: true};
    confirmUnbinding(device, () => ask(REQUEST_REMOVE_DEVICE_OF_PLANT, removal, ok => ok && onUnbound?.()));
  };

  const upgrade: Does = ({deviceId, deviceSn, kind, state, productId, parDeviceId, parDeviceSn}) => {
    if (!deviceSn) return tellNothingIsKnown();
    ask(REQUEST_DEVICE_UPGRADE_RIGHT, {deviceId}, (ok, right) => {
      if (!ok || !isInFront(navigation)) return;
      if (Number(right) === 1 && productId) {
        const device = {deviceId, deviceSn, deviceType: kind, deviceState: state, productId};
        navigation.push('FirmwareHomePage', {...device, parDeviceId, parDeviceSn});
      } else {
        showToast(i18nt(upgradeRefusals[String(right)] ?? 'no_device_control_for_upgrade'));
      }
    });
  };

  const acts: Record<DeviceAction['tag'], Does> = {
    remoteControl: notInDemonstration(({deviceId, productId, plantId, systemId}) => {
      void navToNativeDeviceCtrlModule({deviceId, productId, siteId: plantId ?? systemId});
    }),
    wifiConfig: notInDemonstration(({deviceSn = ''}) => {
      openWifiConfiguration({deviceSn, mustBeKnown: true});
    }),
    editDevice: notInDemonstration(({deviceId, plantId, systemId, name}) => {
      if (plantId === undefined || systemId === undefined) return;
      navigation.push('EditDevicePage', {deviceId, systemId, plantId, deviceName: name});
    }),
    unbind: notInDemonstration(unbind),
    firmwareUpdate: upgrade,
    linkInfo: ({deviceId, plantId, systemId}) =>
      navigation.push('PlantDeviceLinkInfo', {plantId, systemId, deviceId}),
  };

  return ({tag}: DeviceAction, device: ListedDevice) => acts[tag](device);
}
