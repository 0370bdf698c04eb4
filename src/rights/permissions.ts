/**
 * Whether the signed-in account may do something. A member of an organisation needs the right in the role,
 * the inner permissions; what reached the account from outside may be limited by what that relation grants,
 * the outer permissions. A personal account has only the latter.
 */
import {
  ControlCode,
  DataResourceType,
  DataScopeType,
  PermissionType,
  type DataResource,
  type DataScope,
  type PermissionCode,
} from '@/foundation/enums';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import type {OuterRelation} from '@/store/records/outerRelation';
import type {DataScopeEntry, PermissionEntry} from '@/store/slices/permissionInfo';

const {NONE, FORBID, OUT_FORBID, PERMISSION_HALF, PERMISSION_ALL} = ControlCode;

export type RequiredCode = PermissionCode | typeof NONE | typeof FORBID | typeof OUT_FORBID;

type PermissionList = readonly PermissionEntry[] | null | undefined;
type AccountTypeOf = Parameters<typeof checkAccountIsBusiness>[0];
/** The relation record of a plant or a device. */
type ObjectRelation = OuterRelation | null | undefined;

/** Of several entries with the same code, the first counts. */
function isGranted(code: string, list: PermissionList): boolean {
  const isOn = Number(list?.find(entry => entry.code === code)?.isOn);
  return isOn === PERMISSION_HALF || isOn === PERMISSION_ALL;
}

export const checkObjectIsFromOuter = (object: ObjectRelation): boolean => Boolean(object?.id);

export const checkObjectIsFromBusiness = (object: ObjectRelation): boolean =>
  checkObjectIsFromOuter(object) && object?.sourceEntityType === 1;

export const checkObjectIsFromUser = (object: ObjectRelation): boolean =>
  checkObjectIsFromOuter(object) && object?.sourceEntityType === 2;

/** Rights on plants that a user has handed over have codes of their own, with matching names. */
const userCodes = new Map<string, string>(
  Object.entries(PermissionType)
    .filter(([name]) => name.startsWith('OWN_'))
    .map(([name, code]) => [
      code,
      PermissionType[name.replace('OWN_', 'USER_') as keyof typeof PermissionType],
    ]),
);

export const changePermissionTypeB2C = (code: RequiredCode = NONE): RequiredCode =>
  (userCodes.get(code) as PermissionCode | undefined) ?? code;

export function checkIsHasInnerPermission4B(code: RequiredCode = NONE, innerList?: PermissionList): boolean {
  if (code === NONE) return true;
  return code !== FORBID && isGranted(code, innerList);
}

/** A relation that lists no rights at all does not limit any. */
export function checkIsHasPermission4C(
  code: RequiredCode = NONE,
  outerList?: PermissionList,
  object?: ObjectRelation,
): boolean {
  if (code === NONE) return true;
  if (code === FORBID) return false;
  if (!checkObjectIsFromOuter(object)) return true;
  if (code === OUT_FORBID) return false;
  return !outerList?.length || isGranted(code, outerList);
}

export const checkIsHasOuterPermission4B = (
  code: RequiredCode = NONE,
  outerList?: PermissionList,
  object?: ObjectRelation,
): boolean =>
  checkIsHasPermission4C(
    checkObjectIsFromUser(object) ? changePermissionTypeB2C(code) : code,
    outerList,
    object,
  );

export const checkIsHasInnerAndOuterPermission4B = (
  innerCode: RequiredCode | undefined,
  innerList: PermissionList,
  outerCode?: RequiredCode,
  outerList?: PermissionList,
  object?: ObjectRelation,
): boolean =>
  checkIsHasInnerPermission4B(innerCode, innerList) &&
  checkIsHasOuterPermission4B(outerCode, outerList, object);

/** The question that most features ask. What is forbidden to personal accounts is up to a member's role. */
export function checkIsHasPermission4BOrC(
  accountType: AccountTypeOf,
  innerCode: RequiredCode | undefined,
  innerList: PermissionList,
  outerCode?: RequiredCode,
  outerList?: PermissionList,
  object?: ObjectRelation,
): boolean {
  if (!checkAccountIsBusiness(accountType)) return checkIsHasPermission4C(outerCode, outerList, object);
  return outerCode === FORBID
    ? checkIsHasInnerPermission4B(innerCode, innerList)
    : checkIsHasInnerAndOuterPermission4B(innerCode, innerList, outerCode, outerList, object);
}

/** Callers that ask about no plant or device in particular leave the last two out. */
export type RightCheck = (
  accountType: AccountTypeOf,
  codeList?: PermissionList,
  roleCode?: PermissionList,
  entityRel?: ObjectRelation,
) => boolean;

/** A member needs the first right in the role, and everybody the second one in the relation of a foreign object. */
export const needsRight =
  (inner: RequiredCode, outer: RequiredCode = NONE): RightCheck =>
  (accountType, codeList, roleCode, entityRel) =>
    checkIsHasPermission4BOrC(accountType, inner, codeList, outer, roleCode, entityRel);

type CodeList = readonly RequiredCode[] | null | undefined;

export const checkIsHasInnerAllPermission4B = (codes: CodeList, innerList: PermissionList): boolean =>
  Boolean(codes?.length) && codes!.every(code => checkIsHasInnerPermission4B(code, innerList));

export const checkIsHasInnerOnePermission4B = (codes: CodeList, innerList: PermissionList): boolean =>
  Boolean(codes?.some(code => checkIsHasInnerPermission4B(code, innerList)));

/** Whether the organisation is in that kind of business. */
export const checkIsShowBusinessPlateByType = (
  type: string | null | undefined,
  types: readonly string[] | null | undefined,
): boolean => Boolean(type && types?.includes(type));

type DataScopeList = readonly DataScopeEntry[] | null | undefined;

export function getObjectDataScope(
  list: DataScopeList,
  resourceType: DataResource = DataResourceType.NONE,
): number {
  if (resourceType === DataResourceType.NONE) return DataScopeType.NONE;
  return list?.find(entry => entry.resourceType === resourceType)?.scope ?? DataScopeType.NONE;
}

/** Scopes have no order: "everything" does not include "one's own". */
export const checkObjectDataScope = (
  list: DataScopeList,
  resourceType: DataResource = DataResourceType.NONE,
  expected: DataScope = DataScopeType.NONE,
): boolean => expected !== DataScopeType.NONE && getObjectDataScope(list, resourceType) === expected;
