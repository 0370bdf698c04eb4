/** What the menu of a device's home page offers, with the rights of the plant that the device is in. */
import type {MessageKey} from '@/catalogue';
import type {Navigation} from '@/common/navigation/rootStack';
import type {DevicePageParams} from '@/domain/devices/openDevice';
import {deviceActionsOf, DeviceActionType, type DeviceAction} from '@/domain/devices/rows/deviceActions';
import {useDeviceActions} from '@/domain/devices/useDeviceActions';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import {checkDeviceIsCanUpdateVersion} from '@/rights/deviceRights';
import {REQUEST_DEVICE_UPGRADE_RIGHT} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {ColorPalette} from '@/theme/palette';
import {Dialog} from '@/ui/dialogs/Dialog';
import type {MenuItem} from '@/ui/dialogs/MenuButton';
import type {HomeDevice} from './useHomeDevice';
import {usePlantRights} from './usePlantRights';

const {LINK_INFO, REMOTE_CTRL} = DeviceActionType;

/**
 * Why new firmware cannot be sent, by the answer of the service. 1 would allow it, but no page of the application
 * sends any.
 */
const upgradeRefusals: Record<string, MessageKey> = {
  1: 'all126',
  2: 'no_actived_for_upgrade',
  5: 'all126',
  6: 'all127',
};

type Page = {
  navigation: Navigation;
  params: DevicePageParams;
  home: HomeDevice;
  shownName: string;
  onLinkInfo: () => void;
};

export function useHomeOperations({navigation, params, home, shownName, onLinkInfo}: Page) {
  const {device, kind, deviceCode, gatewayConfigInfo} = home;
  const dispatch = useAppDispatch();
  const account = useAppSelector(state => state.permissionInfo);
  const act = useDeviceActions(navigation, {
    onUnbound: () => navigation.isFocused() && navigation.goBack(),
  });
  const plantId = device?.siteId ?? params.plantId;
  const rights = usePlantRights(plantId, params);

  const listed = {
    ...device,
    ...rights,
    deviceId: params.deviceId,
    plantId,
    systemId: params.systemId,
    name: shownName,
    kind,
    state: device?.deviceState,
    isConfigured: true,
    isRemoteControlEnable: Boolean(deviceCode?.supportControl),
    communicationMode: gatewayConfigInfo?.communicationMode,
  };

  const upgrade = () => {
    if (!device?.deviceId) {
      Dialog.showConfirmDialogOrigin({
        title: i18nt('device30'),
        content: i18nt('device25'),
        positiveClickStr: i18nt('device220'),
        positiveClick: () => {},
      });
      return;
    }
    dispatch({
      type: REQUEST_DEVICE_UPGRADE_RIGHT,
      payload: {
        deviceId: device.deviceId,
        callback: ({isSuccess, data}) => {
          if (isSuccess) showToast(i18nt(upgradeRefusals[String(data)] ?? 'no_device_control_for_upgrade'));
        },
      },
    });
  };

  const run = (action: DeviceAction) => (action === LINK_INFO ? onLinkInfo() : act(action, listed));
  const offered = deviceActionsOf(
    rights ? listed : {...listed, plantId: undefined, communicationMode: undefined},
    account,
  );
  const operations: (MenuItem & {run: () => void})[] = offered.map(action => ({
    ...action,
    title: i18nt(action.title),
    run: () => run(action),
  }));
  if (checkDeviceIsCanUpdateVersion(account.accountType, account.codeList)) {
    operations.push({
      tag: 'firmwareUpdate',
      title: i18nt('firmware_update'),
      icon: 'gujianshengji',
      color: ColorPalette.f3E3E3E,
      run: upgrade,
    });
  }
  return {operations, control: offered.includes(REMOTE_CTRL) ? () => act(REMOTE_CTRL, listed) : undefined};
}
