/** The actions in the menu of a device. */
import type {MessageKey} from '@/catalogue';
import {checkGatewayIsCanConfig} from '@/domain/devices/dataLoggers';
import {checkDeviceTypeIsEqual} from '@/domain/devices/deviceTypes';
import type {ListedDevice} from '@/domain/devices/listedDevice';
import {DeviceType} from '@/foundation/enums';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {createTable} from '@/foundation/enums/table';
import {
  checkDeviceIsCanControl,
  checkDeviceIsCanUpdateVersion,
  checkDeviceIsCanViewConnect,
} from '@/rights/deviceRights';
import type {PermissionCheck} from '@/rights/permissions';
import {checkPlantIsCanDeleteDevice, checkPlantIsCanEditDevice} from '@/rights/plantRights';
import type {PermissionInfoState} from '@/store/slices/permissionInfo';
import {ColorPalette} from '@/theme/palette';
import type {IconName} from '@/ui/icons/Icon';

export type DeviceAction = {
  readonly tag: 'unbind' | 'wifiConfig' | 'editDevice' | 'linkInfo' | 'remoteControl' | 'firmwareUpdate';
  readonly title: MessageKey;
  readonly icon: IconName;
  readonly color: string;
};

const color = ColorPalette.f3E3E3E;

export const DeviceActionType = createTable<DeviceAction>()({
  UNBIND: {tag: 'unbind', title: 'DeviceDetailPage_283_1_4', icon: 'Unbind', color},
  WIFI_CONFIGURE: {tag: 'wifiConfig', title: 'DeviceDetailPage_283_1_2', icon: 'Network', color},
  EDIT: {tag: 'editDevice', title: 'DeviceDetailPage_283_1_3', icon: 'edit1', color},
  LINK_INFO: {tag: 'linkInfo', title: 'android_3_83', icon: 'lianjie', color},
  REMOTE_CTRL: {tag: 'remoteControl', title: 'DeviceDetailPage_283_1_1', icon: 'yuancheng', color},
  FIRMWARE_UPDATE: {tag: 'firmwareUpdate', title: 'firmware_update', icon: 'gujianshengji', color},
});

type Account = Pick<PermissionInfoState, 'accountType' | 'codeList'>;

/**
 * Returns the actions that the account may use on a device, in the order of the menu. `may` checks a permission for the
 * device's plant. By default it uses `roleCode` and `entityRel` of the device, which the service only sends for the
 * list with the devices of all plants.
 */
export function getDeviceActions(
  device: ListedDevice,
  {accountType, codeList}: Account,
  may = (check: PermissionCheck) => check(accountType, codeList, device.roleCode, device.entityRel),
): DeviceAction[] {
  const {kind, communicationMode, plantId, systemId} = device;
  const mayEdit = may(checkPlantIsCanEditDevice);
  const mayRemove = may(checkPlantIsCanDeleteDevice);
  const isLogger = checkDeviceTypeIsEqual(kind, DeviceType.COLLECTOR);

  const entries: [DeviceAction, unknown][] = [
    [
      DeviceActionType.REMOTE_CTRL,
      checkDeviceIsCanControl(accountType, codeList) && device.isRemoteControlEnable,
    ],
    [
      DeviceActionType.FIRMWARE_UPDATE,
      // In the personal view, the device's home page has this action.
      checkAccountIsBusiness(accountType) && checkDeviceIsCanUpdateVersion(accountType, codeList),
    ],
    [DeviceActionType.WIFI_CONFIGURE, mayEdit && isLogger && checkGatewayIsCanConfig(communicationMode)],
    [DeviceActionType.EDIT, mayEdit && systemId && plantId],
    [DeviceActionType.UNBIND, mayRemove && plantId],
    [DeviceActionType.LINK_INFO, checkDeviceIsCanViewConnect(accountType, codeList)],
  ];
  return entries.filter(([, isAllowed]) => isAllowed).map(([action]) => action);
}
