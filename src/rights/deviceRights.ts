/** What the signed-in account may do with devices. Their plants may allow less: see the rights on plants. */
import {BusinessCategory, PermissionType} from '@/foundation/enums';
import {needsRight} from './permissions';

export const checkIsCanViewDeviceList = needsRight(PermissionType.GLOBAL_DEVICE);
export const checkDeviceIsCanViewDetail = needsRight(PermissionType.GLOBAL_DEVICE_DETAIL);
export const checkDeviceIsCanControl = needsRight(PermissionType.GLOBAL_DEVICE_CONTROL);
export const checkDeviceIsCanUpdateVersion = needsRight(PermissionType.GLOBAL_DEVICE_UPDATE);
export const checkDeviceIsCanViewAlert = needsRight(PermissionType.GLOBAL_DEVICE_ALERT);
export const checkDeviceIsCanViewConnect = needsRight(PermissionType.GLOBAL_DEVICE_LINK);

/** Those who make or sell devices keep a library of them. */
export const checkIsCanViewDeviceLibraryData = (category: number | string | null | undefined): boolean =>
  [BusinessCategory.DISTRIBUTOR, BusinessCategory.MANUFACTURER].some(({key}) => key === Number(category));
