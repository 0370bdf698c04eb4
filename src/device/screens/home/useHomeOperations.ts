/** What the menu of a device's home page offers, with the rights of the plant that the device is in. */
import {closePage} from '@/common/navigation/closePage';
import type {ScreenProps} from '@/common/navigation/rootStack';
import type {DevicePageParams} from '@/domain/devices/openDevice';
import {deviceActionsOf, DeviceActionType, type DeviceAction} from '@/domain/devices/rows/deviceActions';
import {useDeviceActions} from '@/domain/devices/useDeviceActions';
import {i18nt} from '@/foundation/i18n/i18n';
import {checkDeviceIsCanUpdateVersion} from '@/rights/deviceRights';
import {useAppSelector} from '@/store/hooks';
import type {MenuItem} from '@/ui/dialogs/MenuButton';
import type {HomeDevice} from './useHomeDevice';

const {FIRMWARE_UPDATE, LINK_INFO, REMOTE_CTRL} = DeviceActionType;

/**
 * `home` has to be the state of the same device that the route names, because the two are merged
 * into one device below.
 */
type Page = ScreenProps<DevicePageParams> & {
  home: HomeDevice;
  shownName: string;
  onLinkInfo: () => void;
};

export function useHomeOperations({navigation, route, home, shownName, onLinkInfo}: Page) {
  const {device, kind, plantId, may, isControllable, communicationMode} = home;
  const account = useAppSelector(state => state.permissionInfo);
  const act = useDeviceActions(navigation, {onUnbound: () => closePage(navigation, route)});

  // The fields of the loaded device come first, so that the ones below win. Before loading, the
  // spread adds nothing and the ID still comes from the route, so the actions can already be
  // worked out.
  const listed = {
    ...device,
    deviceId: route.params.deviceId,
    plantId,
    systemId: route.params.systemId,
    name: shownName,
    kind,
    state: device?.deviceState,
    isConfigured: true,
    isRemoteControlEnable: isControllable,
    communicationMode,
  };

  // The link information is opened by the page itself; the other actions go to the shared handler.
  const run = (action: DeviceAction) => (action === LINK_INFO ? onLinkInfo() : act(action, listed));
  // The firmware update is taken out here and added below under its own condition, so it cannot
  // appear twice. The filter also returns a new array, so the push does not change the one from
  // deviceActionsOf.
  const offered = deviceActionsOf(listed, account, may).filter(action => action !== FIRMWARE_UPDATE);
  // Here not only members of organisations find it. The record of the device says what to upgrade.
  const isAnswered = device !== undefined || home.hasFailed;
  if (isAnswered && checkDeviceIsCanUpdateVersion(account.accountType, account.codeList)) {
    offered.push(FIRMWARE_UPDATE);
  }
  const operations: (MenuItem & {run: () => void})[] = offered.map(action => ({
    ...action,
    title: i18nt(action.title),
    run: () => run(action),
  }));
  // `control` is undefined unless the menu offers the remote control too, so a caller has to check
  // it before calling.
  return {operations, control: offered.includes(REMOTE_CTRL) ? () => act(REMOTE_CTRL, listed) : undefined};
}
