/**
 * Checks what the signed-in account may do. There are two kinds of permissions:
 * - "Inner" permissions are part of a member's role in the organisation.
 * - "Outer" permissions come with the access to a plant or a device of another owner.
 *
 * Members of an organisation always need the inner permission, and for plants and devices of other owners also the
 * outer one. Personal accounts have only outer permissions.
 */
import {
  ControlCode,
  type DataResource,
  DataResourceType,
  type DataScope,
  DataScopeType,
  type PermissionCode,
  PermissionType,
} from '@/foundation/enums';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import type {OuterRelation} from '@/store/records/outerRelation';
import type {DataScopeEntry, PermissionEntry} from '@/store/slices/permissionInfo';

const {NONE, FORBID, OUT_FORBID, PERMISSION_HALF, PERMISSION_ALL} = ControlCode;

export type RequiredCode = PermissionCode | typeof NONE | typeof FORBID | typeof OUT_FORBID;

type PermissionList = readonly PermissionEntry[] | null | undefined;
type AccountTypeOf = Parameters<typeof checkAccountIsBusiness>[0];
/**
 * The relation through which the account has access to a plant or a device of another owner. Missing or empty for own
 * plants and devices.
 */
type ObjectRelation = OuterRelation | null | undefined;

/** If several entries have the same code, the first one counts. */
function isGranted(code: string, list: PermissionList): boolean {
  const isOn = Number(list?.find(entry => entry.code === code)?.isOn);
  return isOn === PERMISSION_HALF || isOn === PERMISSION_ALL;
}

export const checkObjectIsFromOuter = (object: ObjectRelation): boolean => Boolean(object?.id);

export const checkObjectIsFromBusiness = (object: ObjectRelation): boolean =>
  checkObjectIsFromOuter(object) && object?.sourceEntityType === 1;

export const checkObjectIsFromUser = (object: ObjectRelation): boolean =>
  checkObjectIsFromOuter(object) && object?.sourceEntityType === 2;

/**
 * Maps each permission for plants of other organisations to the one for plants of users, such as `OWN_PLANT_EDIT` to
 * `USER_PLANT_EDIT`.
 */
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

/**
 * Checks an outer permission. Own plants and devices need none, unless `code` is `FORBID`. An empty `outerList` grants
 * all permissions.
 */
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

/**
 * Checks the permissions of any type of account. If `outerCode` is `FORBID`, personal accounts are refused, and members
 * of an organisation only need the inner permission.
 */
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

/** `roleCode` and `entityRel` are fields of a plant or a device. Omit them for a check that concerns neither. */
export type PermissionCheck = (
  accountType: AccountTypeOf,
  codeList?: PermissionList,
  roleCode?: PermissionList,
  entityRel?: ObjectRelation,
) => boolean;

/**
 * Creates a check. Members of an organisation need the permission `inner` in their role. All accounts need the
 * permission `outer` for plants and devices of other owners.
 */
export const createPermissionCheck =
  (inner: RequiredCode, outer: RequiredCode = NONE): PermissionCheck =>
  (accountType, codeList, roleCode, entityRel) =>
    checkIsHasPermission4BOrC(accountType, inner, codeList, outer, roleCode, entityRel);

type CodeList = readonly RequiredCode[] | null | undefined;

export const checkIsHasInnerAllPermission4B = (codes: CodeList, innerList: PermissionList): boolean =>
  Boolean(codes?.length) && codes!.every(code => checkIsHasInnerPermission4B(code, innerList));

export const checkIsHasInnerOnePermission4B = (codes: CodeList, innerList: PermissionList): boolean =>
  Boolean(codes?.some(code => checkIsHasInnerPermission4B(code, innerList)));

/** Returns whether the organisation can use a part of the application. `type` is a key of `BusinessPlateType`. */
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

/** Returns whether the scope is exactly the expected one. `ALL` does not include `MYSELF`. */
export const checkObjectDataScope = (
  list: DataScopeList,
  resourceType: DataResource = DataResourceType.NONE,
  expected: DataScope = DataScopeType.NONE,
): boolean => expected !== DataScopeType.NONE && getObjectDataScope(list, resourceType) === expected;
