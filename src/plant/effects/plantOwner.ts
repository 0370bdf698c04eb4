/** Finds out whose plant it is, and who is to be named as its creator. */
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {checkPlantIsFromOuter} from '@/rights/plantRights';
import {put, select} from '@/store/effects/saga';
import type {OuterRelation} from '@/store/outerRelation';
import type {PlantOwner} from '@/store/plantDetailRecord';
import type {PlantBasicInfo} from '@/store/plantRecord';
import type {MineState} from '@/store/slices/mine';

/**
 * Decides in order: a plant from outside that this organization did not create belongs to its
 * giver; any other plant counts as owned and is named after the organization or the user.
 */
export function ownerOf(
  {creatorOrganizationId, entityRel}: PlantBasicInfo,
  {accountType, organization, userInfo}: Pick<MineState, 'accountType' | 'organization' | 'userInfo'>,
): PlantOwner {
  const isBusiness = checkAccountIsBusiness(accountType);
  // Compared as text, so that 7 and "7" match. A match keeps the plant owned even if its relation
  // comes from outside.
  const isMadeHere = isBusiness && String(organization.id) === String(creatorOrganizationId);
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
  // Without a relation, all three are undefined and the default case applies.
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
      // For other source types no name or photo is returned, only that a business is the creator.
      return {isCreatedByBusiness: true};
  }
}

/**
 * Takes the account from the store when the action is handled, so `mine` must be loaded before.
 */
export function* setPlantOwnerInfo({payload}: {payload: PlantBasicInfo}) {
  const mine = yield* select(state => state.mine);
  yield* put({type: 'saveOwnerInfo', payload: ownerOf(payload, mine)});
}
