import type {PlantBusinessRelation, PlantUserRelation} from '@/store/records/plantAccess';

/**
 * Returns the user or organisation to whom a relation gives access to a plant, or undefined if the service did not send
 * it.
 */
export function getUserOrOrganisation(
  relation: PlantUserRelation | PlantBusinessRelation,
): {name: string; photo?: string} | undefined {
  if ('userInfoDto' in relation) return relation.userInfoDto?.userInfo;
  const organisation = relation.orgDto?.org;
  return organisation && {name: organisation.name, photo: organisation.logo};
}
