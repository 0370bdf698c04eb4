/** Finds out whose plant it is, and who is to be named as its creator. */
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {checkPlantIsFromOuter} from '@/rights/plantRights';
import type {OuterRelation} from '@/store/records/outerRelation';
import type {PlantBasicInfo} from '@/store/records/plantRecord';
import type {MineState} from '@/store/slices/mine';

/** Whose plant it is. */
export type PlantOwner = {
  /** The account's own: its organisation's, or the user's. */
  isOwnedPlant: boolean;
  /**
   * Undefined if the relation names neither an organisation nor a user as the source. An empty
   * string if the source is known but has no name.
   */
  creatorName?: string;
  creatorPhoto?: string;
  isCreatedByBusiness: boolean;
};

/**
 * Checks for a grant first. Whatever passes that check counts as owned, and is described by the
 * current account's own organisation or user.
 */
export function ownerOf(
  {creatorOrganizationId, entityRel}: PlantBasicInfo,
  {accountType, organization, userInfo}: Pick<MineState, 'accountType' | 'organization' | 'userInfo'>,
): PlantOwner {
  const isBusiness = checkAccountIsBusiness(accountType);
  // Compares the ids as strings, so that 12 and "12" match. For a personal account this is false
  // whatever the ids are.
  const isMadeHere = isBusiness && String(organization.id) === String(creatorOrganizationId);
  // A plant that the account's own organisation created stays owned, even if its relation marks it
  // as coming from outside.
  if (checkPlantIsFromOuter(entityRel) && !isMadeHere) return {isOwnedPlant: false, ...giverOf(entityRel)};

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

function giverOf(entityRel: OuterRelation | null | undefined): Omit<PlantOwner, 'isOwnedPlant'> {
  // A missing relation leaves the type undefined and so ends in the default case.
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
