import type {PermissionCode} from '@/foundation/enums';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {select} from '@/store/effects/saga';
import {checkIsHasInnerPermission4B} from './permissions';

/** For effect handlers: returns whether the account is a member of an organisation and has a permission in its role. */
export const checkMemberPermission = (code: PermissionCode) =>
  select(
    ({permissionInfo: {accountType, codeList}}) =>
      checkAccountIsBusiness(accountType) && checkIsHasInnerPermission4B(code, codeList),
  );
