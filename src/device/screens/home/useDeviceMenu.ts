import {closePage} from '@/common/navigation/closePage';
import type {ScreenProps} from '@/common/navigation/rootStack';
import type {DevicePageParams} from '@/domain/devices/openDevice';
import {type DeviceAction, DeviceActionType, getDeviceActions} from '@/domain/devices/rows/deviceActions';
import {useRunDeviceAction} from '@/domain/devices/useRunDeviceAction';
import {i18nt} from '@/foundation/i18n/i18n';
import {checkDeviceIsCanUpdateVersion} from '@/rights/deviceRights';
import {useAppSelector} from '@/store/hooks';
import type {MenuItem} from '@/ui/dialogs/MenuButton';
import type {DeviceHomeData} from './useDeviceHomeData';

const {FIRMWARE_UPDATE, LINK_INFO, REMOTE_CTRL} = DeviceActionType;

type MenuOptions = ScreenProps<DevicePageParams> & {
  home: DeviceHomeData;
  deviceName: string;
  onLinkInfo: () => void;
};

/**
 * Returns the menu items for the home page of a device, and a function that opens its remote control if that is
 * available. Both depend on the permissions for the plant.
 */
export function useDeviceMenu({navigation, route, home, deviceName, onLinkInfo}: MenuOptions) {
  const {device, kind, plantId, may, isControllable, communicationMode} = home;
  const account = useAppSelector(state => state.permissionInfo);
  const runAction = useRunDeviceAction(navigation, {onUnbound: () => closePage(navigation, route)});

  const listedDevice = {
    ...device,
    deviceId: route.params.deviceId,
    plantId,
    systemId: route.params.systemId,
    name: deviceName,
    kind,
    state: device?.deviceState,
    isConfigured: true,
    isRemoteControlEnable: isControllable,
    communicationMode,
  };

  const run = (action: DeviceAction) =>
    action === LINK_INFO ? onLinkInfo() : runAction(action, listedDevice);
  const actions = getDeviceActions(listedDevice, account, may).filter(action => action !== FIRMWARE_UPDATE);
  // Unlike in lists, the firmware update is also available in the personal view. It needs the serial number and the
  // model of the device, so it is only added after loading.
  const hasLoaded = device !== undefined || home.hasFailed;
  if (hasLoaded && checkDeviceIsCanUpdateVersion(account.accountType, account.codeList)) {
    actions.push(FIRMWARE_UPDATE);
  }
  const menuItems: (MenuItem & {run: () => void})[] = actions.map(action => ({
    ...action,
    title: i18nt(action.title),
    run: () => run(action),
  }));
  return {
    menuItems,
    openRemoteControl: actions.includes(REMOTE_CTRL) ? () => runAction(REMOTE_CTRL, listedDevice) : undefined,
  };
}
