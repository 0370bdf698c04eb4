/** Asks for a right that only members of organisations have. */
import type {PermissionCode} from '@/foundation/enums';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {select} from '@/store/effects/saga';
import {checkIsHasInnerPermission4B} from './permissions';

export const mayRead = (code: PermissionCode) =>
  select(
    ({permissionInfo: {accountType, codeList}}) =>
      checkAccountIsBusiness(accountType) && checkIsHasInnerPermission4B(code, codeList),
  );
