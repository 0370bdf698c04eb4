/** What the signed-in account may do with the record of its organisation, and with roles. Users have no organisation. */
import {ControlCode, PermissionType} from '@/foundation/enums';
import {needsRight} from './permissions';

const {FORBID, NONE} = ControlCode;

export const checkIsCanEditBusinessInfo = needsRight(PermissionType.MANAGE_RELATION_BUSINESS_EDIT, FORBID);
export const checkIsCanViewBusinessInfo = needsRight(PermissionType.MANAGE_RELATION_BUSINESS_DETAIL, FORBID);

/** Whoever is let see a plant gets a role with it. Users choose between roles that everybody knows. */
export const checkIsCanChooseGrantedRole = needsRight(PermissionType.MANAGE_RELATION_ROLE_LIST, NONE);
