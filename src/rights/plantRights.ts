/**
 * Checks what the signed-in account may do with a plant. Pass the account type, the permissions of the role, and the
 * fields `roleCode` and `entityRel` of the plant. Omit these two fields if the check concerns no plant.
 */
import {ControlCode, DataResourceType, DataScopeType, PermissionType} from '@/foundation/enums';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import type {OuterRelation} from '@/store/records/outerRelation';
import type {DataScopeEntry, PermissionEntry} from '@/store/slices/permissionInfo';
import {
  checkIsHasInnerPermission4B,
  checkObjectDataScope,
  checkObjectIsFromBusiness,
  checkObjectIsFromOuter,
  checkObjectIsFromUser,
  createPermissionCheck,
  type PermissionCheck,
  type RequiredCode,
} from './permissions';

type AccountTypeOf = Parameters<typeof checkAccountIsBusiness>[0];
type CodeList = readonly PermissionEntry[] | null | undefined;
type EntityRel = OuterRelation | null | undefined;

const {NONE, FORBID} = ControlCode;

/**
 * Creates a check. Members of an organisation need the permission in their role, personal accounts have to own the
 * plant.
 */
const createRoleOrOwnerCheck =
  (inner: RequiredCode): PermissionCheck =>
  (accountType, codeList, _roleCode, entityRel) =>
    checkAccountIsBusiness(accountType)
      ? checkIsHasInnerPermission4B(inner, codeList)
      : !checkObjectIsFromOuter(entityRel);

export const checkIsCanViewPlantList = createPermissionCheck(PermissionType.SYSTEM_PLANT_LIST, NONE);
export const checkIsCanAddPlant = createPermissionCheck(PermissionType.SYSTEM_PLANT_ADD, NONE);
export const checkPlantIsCanViewDetail = createPermissionCheck(PermissionType.GLOBAL_PLANT_DETAIL, NONE);
export const checkPlantIsCanManageTag = createPermissionCheck(PermissionType.GLOBAL_PLANT_TAG, NONE);
export const checkPlantIsCanViewAuthInfo = createPermissionCheck(PermissionType.GLOBAL_PLANT_RELATION, NONE);

export const checkPlantIsCanEdit = createPermissionCheck(
  PermissionType.GLOBAL_PLANT_EDIT,
  PermissionType.OWN_PLANT_EDIT,
);
export const checkPlantIsCanSet = createPermissionCheck(
  PermissionType.GLOBAL_PLANT_SET,
  PermissionType.OWN_PLANT_SET,
);
export const checkPlantIsCanViewAlert = createPermissionCheck(
  PermissionType.SYSTEM_ALERT_LIST,
  PermissionType.OWN_PLANT_ALERT,
);
export const checkPlantIsCanViewAbout = createPermissionCheck(
  PermissionType.GLOBAL_PLANT_ABOUT,
  PermissionType.OWN_PLANT_ABOUT,
);
export const checkPlantIsCanViewSystemLayout = createPermissionCheck(
  PermissionType.GLOBAL_PLANT_SYSTEM_LAYOUT,
  PermissionType.OWN_PLANT_SYSTEM_LAYOUT,
);
export const checkPlantIsCanEditSystemLayout = checkPlantIsCanEdit;

export const checkPlantIsCanViewDevice = createPermissionCheck(
  PermissionType.GLOBAL_PLANT_DEVICE,
  PermissionType.OWN_PLANT_DEVICE,
);
export const checkPlantIsCanAddDevice = createPermissionCheck(
  PermissionType.GLOBAL_PLANT_DEVICE_ADD,
  PermissionType.OWN_PLANT_DEVICE_ADD,
);
export const checkPlantIsCanEditDevice = createPermissionCheck(
  PermissionType.GLOBAL_PLANT_DEVICE_EDIT,
  PermissionType.OWN_PLANT_DEVICE_EDIT,
);
export const checkPlantIsCanDeleteDevice = createPermissionCheck(
  PermissionType.GLOBAL_PLANT_DEVICE_DELETE,
  PermissionType.OWN_PLANT_DEVICE_DELETE,
);
export const checkPlantIsCanConfigDevice = createPermissionCheck(NONE, NONE);

export const checkPlantIsCanAddSubSystem = checkPlantIsCanAddDevice;
export const checkPlantIsCanEditSubSystem = checkPlantIsCanEditDevice;
export const checkPlantIsCanDeleteSubSystem = checkPlantIsCanDeleteDevice;
export const checkPlantIsCanExportSubSystem = createPermissionCheck(NONE, NONE);

// The following checks are for giving others access to a plant. Personal accounts can only give access to
// organisations, and only for their own plants.
export const checkPlantIsCanAddAuthUser = createPermissionCheck(
  PermissionType.GLOBAL_PLANT_RELATE_USER,
  FORBID,
);
export const checkPlantIsCanEditAuthUser = createPermissionCheck(
  PermissionType.MANAGE_RELATION_USER_EDIT,
  FORBID,
);
export const checkPlantIsCanRemoveAuthUser = createPermissionCheck(
  PermissionType.GLOBAL_PLANT_REMOVE_USER,
  FORBID,
);
export const checkPlantIsCanAddAuthMember = createPermissionCheck(
  PermissionType.GLOBAL_PLANT_RELATE_MEMBER,
  FORBID,
);
export const checkPlantIsCanRemoveAuthMember = createPermissionCheck(
  PermissionType.GLOBAL_PLANT_REMOVE_MEMBER,
  FORBID,
);
export const checkPlantIsCanAddAuthBusiness = createRoleOrOwnerCheck(
  PermissionType.GLOBAL_PLANT_RELATE_BUSINESS,
);
export const checkPlantIsCanEditAuthBusiness = createRoleOrOwnerCheck(
  PermissionType.MANAGE_RELATION_BUSINESS_EDIT,
);
export const checkPlantIsCanRemoveAuthBusiness = createRoleOrOwnerCheck(
  PermissionType.GLOBAL_PLANT_REMOVE_BUSINESS,
);

const mayDeletePlants = createPermissionCheck(PermissionType.GLOBAL_PLANT_DELETE, NONE);

type DeletionCheck = (accountType: AccountTypeOf, codeList?: CodeList, entityRel?: EntityRel) => boolean;

export const checkPlantIsCanDelete: DeletionCheck = (accountType, codeList, entityRel) =>
  mayDeletePlants(accountType, codeList) && !checkPlantIsFromOuter(entityRel);

/**
 * Whether the account may remove the plant: either by deleting it, or by giving up the access to a plant of another
 * owner. Giving up the access needs no permission.
 */
export const checkPlantIsCanDeleteAndRelease: DeletionCheck = (accountType, codeList, entityRel) =>
  mayDeletePlants(accountType, codeList) || checkPlantIsFromOuter(entityRel);

export const checkPlantIsFromOuter = (entityRel: EntityRel): boolean => checkObjectIsFromOuter(entityRel);
export const checkPlantIsFromBusiness = (entityRel: EntityRel): boolean =>
  checkObjectIsFromBusiness(entityRel);
export const checkPlantIsFromUser = (entityRel: EntityRel): boolean => checkObjectIsFromUser(entityRel);

export const checkPlantDataScopeIsOnlyMySelf = (dataScopeList?: readonly DataScopeEntry[] | null): boolean =>
  checkObjectDataScope(dataScopeList, DataResourceType.PLANT, DataScopeType.MYSELF);
