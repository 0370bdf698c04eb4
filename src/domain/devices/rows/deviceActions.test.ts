/*
 * Checks which entries the device menu has for different permissions and devices, starting from
 * raw devices that `toListedDevice` converts first.
 */
import {toListedDevice} from '@/domain/devices/listedDevice';
import {PermissionType} from '@/foundation/enums';
import {AccountType} from '@/foundation/enums/accountType';
import {getDeviceActions} from './deviceActions';

const {
  GLOBAL_PLANT_DEVICE_EDIT,
  GLOBAL_PLANT_DEVICE_DELETE,
  GLOBAL_DEVICE_CONTROL,
  GLOBAL_DEVICE_UPDATE,
  OWN_PLANT_DEVICE_EDIT,
} = PermissionType;

const right = (code: string) => ({code, isOn: 2});
/**
 * Has no permission for firmware updates, so `firmwareUpdate` is missing wherever this member is
 * used unchanged.
 */
const member = {
  accountType: AccountType.BUSINESS_MEMBER,
  codeList: [GLOBAL_PLANT_DEVICE_EDIT, GLOBAL_PLANT_DEVICE_DELETE, GLOBAL_DEVICE_CONTROL].map(right),
};
/**
 * Meets all conditions that depend on the device. The cases below each take something away or
 * replace the permissions.
 */
const logger = {
  id: 5,
  type: 'COLLECTOR',
  siteId: 1,
  systemId: 70,
  communicationMode: '1,2',
  isRemoteControlEnable: true,
};

// `toEqual` also compares the order, so moving an entry in the menu breaks these cases. In the
// last case, the role in the plant counts for editing and removing: it only contains the edit
// permission, so `unbind` is missing although the member's own list allows deleting.
test.each([
  [
    'a member who may edit, remove and control devices',
    member,
    logger,
    ['remoteControl', 'wifiConfig', 'editDevice', 'unbind'],
  ],
  [
    'a member who may control devices and update their firmware',
    {...member, codeList: [GLOBAL_DEVICE_CONTROL, GLOBAL_DEVICE_UPDATE].map(right)},
    logger,
    ['remoteControl', 'firmwareUpdate'],
  ],
  ['a member without permissions', {...member, codeList: []}, logger, []],
  [
    'a data logger without Wi-Fi',
    member,
    {...logger, communicationMode: '1'},
    ['remoteControl', 'editDevice', 'unbind'],
  ],
  [
    'a device that is not in a plant',
    member,
    {...logger, siteId: undefined},
    ['remoteControl', 'wifiConfig'],
  ],
  [
    "a device in another organisation's plant, where it may only be edited",
    member,
    {...logger, roleCode: [right(OWN_PLANT_DEVICE_EDIT)], entityRel: {id: 3, sourceEntityType: 1}},
    ['remoteControl', 'wifiConfig', 'editDevice'],
  ],
])('the device menu contains only the possible actions for %s', (_, rights, device, tags) =>
  expect(getDeviceActions(toListedDevice(device), rights).map(({tag}) => tag)).toEqual(tags),
);
