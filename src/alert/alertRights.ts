/** What the signed-in account may do with alerts. */
import {ControlCode, PermissionType, type PermissionCode} from '@/foundation/enums';
import {checkIsHasPermission4BOrC} from '@/organisation/permissions';
import type {PermissionInfoState} from '@/store/slices/permissionInfo';

/**
 * Takes the permission code first, so that each check below needs only the account type and the
 * code list. Nothing is remembered between calls: callers have to pass the current values. All
 * three checks use ControlCode.NONE.
 */
const right =
  (code: PermissionCode) =>
  (accountType: PermissionInfoState['accountType'], codeList: PermissionInfoState['codeList']): boolean =>
    checkIsHasPermission4BOrC(accountType, code, codeList, ControlCode.NONE);

export const checkIsCanViewAlertList = right(PermissionType.SYSTEM_ALERT_LIST);
export const checkAlertIsCanViewDetail = right(PermissionType.GLOBAL_ALERT_DETAIL);
export const checkAlertIsCanNotifySet = right(PermissionType.MANAGE_MESSAGE_ALTER);
