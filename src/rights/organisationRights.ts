/** Checks what the signed-in account may do with the data of its organisation, and with roles. */
import {ControlCode, PermissionType} from '@/foundation/enums';
import {createPermissionCheck} from './permissions';

const {FORBID, NONE} = ControlCode;

// `FORBID`, because personal accounts have no organisation.
export const checkIsCanEditBusinessInfo = createPermissionCheck(
  PermissionType.MANAGE_RELATION_BUSINESS_EDIT,
  FORBID,
);
export const checkIsCanViewBusinessInfo = createPermissionCheck(
  PermissionType.MANAGE_RELATION_BUSINESS_DETAIL,
  FORBID,
);

/** Whether the account may select the role with which others get access to a plant. Personal accounts always may. */
export const checkIsCanSelectRole = createPermissionCheck(PermissionType.MANAGE_RELATION_ROLE_LIST, NONE);
