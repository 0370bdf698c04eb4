/** Checks what the signed-in account may do with alerts. */
import {PermissionType} from '@/foundation/enums';
import {createPermissionCheck} from './permissions';

export const checkIsCanViewAlertList = createPermissionCheck(PermissionType.SYSTEM_ALERT_LIST);
export const checkAlertIsCanViewDetail = createPermissionCheck(PermissionType.GLOBAL_ALERT_DETAIL);
export const checkAlertIsCanNotifySet = createPermissionCheck(PermissionType.MANAGE_MESSAGE_ALTER);
