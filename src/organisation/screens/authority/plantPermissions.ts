import type {MessageKey} from '@/catalogue';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import type {PermissionCheck} from '@/rights/permissions';
import {
  checkPlantIsCanAddAuthMember,
  checkPlantIsCanAddDevice,
  checkPlantIsCanDelete,
  checkPlantIsCanDeleteDevice,
  checkPlantIsCanEdit,
  checkPlantIsCanEditDevice,
  checkPlantIsCanSet,
  checkPlantIsCanViewAbout,
  checkPlantIsCanViewAlert,
  checkPlantIsCanViewDevice,
} from '@/rights/plantRights';

type PlantPermission = {title: MessageKey; isGranted: PermissionCheck};

/** For permissions that only the owner of a plant can have. */
const isNeverGranted: PermissionCheck = () => false;

const forAll: PlantPermission[] = [
  {title: 'creat_plant3', isGranted: checkPlantIsCanEdit},
  {title: 'manage12', isGranted: checkPlantIsCanSet},
  {title: 'manage18', isGranted: checkPlantIsCanViewDevice},
  {title: 'manage19', isGranted: checkPlantIsCanAddDevice},
  {title: 'manage20', isGranted: checkPlantIsCanEditDevice},
  {title: 'manage21', isGranted: checkPlantIsCanDeleteDevice},
  {title: 'plant_alert23', isGranted: checkPlantIsCanViewAlert},
  {title: 'manage22', isGranted: checkPlantIsCanViewAbout},
  {
    title: 'manage14',
    isGranted: (accountType, codeList, _roleCode, entityRel) =>
      checkPlantIsCanDelete(accountType, codeList, entityRel),
  },
];

const forMembers: PlantPermission[] = [
  ...forAll,
  {title: 'plant606', isGranted: isNeverGranted},
  {title: 'plant607', isGranted: isNeverGranted},
  {title: 'plant608', isGranted: checkPlantIsCanAddAuthMember},
];

/**
 * Personal accounts can only share plants with organisations, so the permissions for sharing with users and members are
 * left out.
 */
const forUsers: PlantPermission[] = [...forAll, {title: 'plant607', isGranted: isNeverGranted}];

/** Returns the permissions to show for this type of account. Call `isGranted` to check whether the account has one. */
export const getPlantPermissionChecks = (accountType: Parameters<typeof checkAccountIsBusiness>[0]) =>
  checkAccountIsBusiness(accountType) ? forMembers : forUsers;
