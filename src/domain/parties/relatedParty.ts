/** The user or the organisation at the other end of a plant's relation. Nothing for an entry that lacks it. */
import type {PlantBusinessRelation, PlantUserRelation} from '@/store/records/plantAccess';

export function relatedPartyOf(
  relation: PlantUserRelation | PlantBusinessRelation,
): {name: string; photo?: string} | undefined {
  if ('userInfoDto' in relation) return relation.userInfoDto?.userInfo;
  const organisation = relation.orgDto?.org;
  return organisation && {name: organisation.name, photo: organisation.logo};
}
