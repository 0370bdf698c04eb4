/** What the signed-in account may do with devices. Their plants may allow less: see the rights on plants. */
import {BusinessCategory, ControlCode, PermissionType, type PermissionCode} from '@/foundation/enums';
import {checkIsHasPermission4BOrC} from '@/organisation/permissions';
import type {PermissionInfoState} from '@/store/slices/permissionInfo';

type DeviceCheck = (
  accountType: PermissionInfoState['accountType'],
  codeList: PermissionInfoState['codeList'],
) => boolean;

const right =
  (code: PermissionCode): DeviceCheck =>
  (accountType, codeList) =>
    checkIsHasPermission4BOrC(accountType, code, codeList, ControlCode.NONE);

export const checkIsCanViewDeviceList = right(PermissionType.GLOBAL_DEVICE);
export const checkDeviceIsCanViewDetail = right(PermissionType.GLOBAL_DEVICE_DETAIL);
export const checkDeviceIsCanControl = right(PermissionType.GLOBAL_DEVICE_CONTROL);
export const checkDeviceIsCanUpdateVersion = right(PermissionType.GLOBAL_DEVICE_UPDATE);
export const checkDeviceIsCanViewAlert = right(PermissionType.GLOBAL_DEVICE_ALERT);
export const checkDeviceIsCanViewConnect = right(PermissionType.GLOBAL_DEVICE_LINK);

/** Those who make or sell devices keep a library of them. */
export const checkIsCanViewDeviceLibraryData = (category: number | string | null | undefined): boolean =>
  [BusinessCategory.DISTRIBUTOR, BusinessCategory.MANUFACTURER].some(({key}) => key === Number(category));
