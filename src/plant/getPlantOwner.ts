import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {checkPlantIsFromOuter} from '@/rights/plantRights';
import type {OuterRelation} from '@/store/records/outerRelation';
import type {PlantBasicInfo} from '@/store/records/plantRecord';
import type {MineState} from '@/store/slices/mine';

/** The owner of a plant from the point of view of the current account. */
export type PlantOwner = {
  /**
   * True if the plant belongs to the user or to their organisation. False if another user or organisation has granted
   * access to it.
   */
  isOwnedPlant: boolean;
  creatorName?: string;
  creatorPhoto?: string;
  isCreatedByBusiness: boolean;
};

/**
 * Returns the owner of a plant. If another user or organisation has granted access to it, they are returned as the
 * creator.
 */
export function getPlantOwner(
  {creatorOrganizationId, entityRel}: PlantBasicInfo,
  {accountType, organization, userInfo}: Pick<MineState, 'accountType' | 'organization' | 'userInfo'>,
): PlantOwner {
  const isBusiness = checkAccountIsBusiness(accountType);
  const isCreatedByOwnOrganisation = isBusiness && String(organization.id) === String(creatorOrganizationId);
  if (checkPlantIsFromOuter(entityRel) && !isCreatedByOwnOrganisation)
    return {isOwnedPlant: false, ...getGrantor(entityRel)};

  const {name, logo} = organization;
  return isBusiness
    ? {isOwnedPlant: true, isCreatedByBusiness: true, creatorName: name, creatorPhoto: logo}
    : {
        isOwnedPlant: true,
        isCreatedByBusiness: false,
        creatorName: userInfo.name ?? '',
        creatorPhoto: userInfo.photo,
      };
}

/** Returns the organisation (type 1) or the user (type 2) that has granted access to the plant. */
function getGrantor(entityRel: OuterRelation | null | undefined): Omit<PlantOwner, 'isOwnedPlant'> {
  const {sourceEntityType, organization, userInfo} = entityRel ?? {};
  switch (sourceEntityType) {
    case 1:
      return {
        isCreatedByBusiness: true,
        creatorName: organization?.name ?? '',
        creatorPhoto: organization?.logo,
      };
    case 2:
      return {isCreatedByBusiness: false, creatorName: userInfo?.name ?? '', creatorPhoto: userInfo?.photo};
    default:
      return {isCreatedByBusiness: true};
  }
}
