/** Checks what the signed-in account may do with alerts. */
import {PermissionType} from '@/foundation/enums';
import {needsRight} from './permissions';

export const checkIsCanViewAlertList = needsRight(PermissionType.SYSTEM_ALERT_LIST);
export const checkAlertIsCanViewDetail = needsRight(PermissionType.GLOBAL_ALERT_DETAIL);
export const checkAlertIsCanNotifySet = needsRight(PermissionType.MANAGE_MESSAGE_ALTER);
