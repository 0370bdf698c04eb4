/**
 * Checks what the signed-in account may do with devices. The plant of a device can restrict this: see `plantRights.ts`.
 */
import {BusinessCategory, PermissionType} from '@/foundation/enums';
import {createPermissionCheck} from './permissions';

export const checkIsCanViewDeviceList = createPermissionCheck(PermissionType.GLOBAL_DEVICE);
export const checkDeviceIsCanViewDetail = createPermissionCheck(PermissionType.GLOBAL_DEVICE_DETAIL);
export const checkDeviceIsCanControl = createPermissionCheck(PermissionType.GLOBAL_DEVICE_CONTROL);
export const checkDeviceIsCanUpdateVersion = createPermissionCheck(PermissionType.GLOBAL_DEVICE_UPDATE);
export const checkDeviceIsCanViewAlert = createPermissionCheck(PermissionType.GLOBAL_DEVICE_ALERT);
export const checkDeviceIsCanViewConnect = createPermissionCheck(PermissionType.GLOBAL_DEVICE_LINK);

/** Only distributors and manufacturers have a device library. */
export const checkIsCanViewDeviceLibraryData = (category: number | string | null | undefined): boolean =>
  [BusinessCategory.DISTRIBUTOR, BusinessCategory.MANUFACTURER].some(({key}) => key === Number(category));
