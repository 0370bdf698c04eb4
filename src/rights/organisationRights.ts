/** What the signed-in account may do with the record of its organisation. Users have no organisation. */
import {ControlCode, PermissionType} from '@/foundation/enums';
import {needsRight} from './permissions';

const {FORBID} = ControlCode;

export const checkIsCanEditBusinessInfo = needsRight(PermissionType.MANAGE_RELATION_BUSINESS_EDIT, FORBID);
export const checkIsCanViewBusinessInfo = needsRight(PermissionType.MANAGE_RELATION_BUSINESS_DETAIL, FORBID);
