/** Which tabs of the home screen an account has. Personal accounts do without those that span organisations. */
import type {PermissionInfoState} from '@/store/slices/permissionInfo';
import {ControlCode} from '@/foundation/enums';
import {checkIsHasPermission4BOrC, type RequiredCode} from '@/organisation/permissions';

const {NONE, FORBID} = ControlCode;

export type TabRight = (
  accountType: PermissionInfoState['accountType'],
  codeList: PermissionInfoState['codeList'],
) => boolean;

const tabRight =
  (innerCode: RequiredCode, outerCode: RequiredCode): TabRight =>
  (accountType, codeList) =>
    checkIsHasPermission4BOrC(accountType, innerCode, codeList, outerCode);

export const checkIsCanViewOverviewPage = tabRight(NONE, FORBID);
export const checkIsCanViewMonitorPage = tabRight(NONE, NONE);
export const checkIsCanViewDevicePage = tabRight(NONE, FORBID);
