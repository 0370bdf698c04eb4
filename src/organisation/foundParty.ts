/** What a search for users or for organisations has found, in the one form that the results are drawn from. */
import type {BoundAccount, BoundOrganisation} from '@/domain/parties/boundAccount';
import type {
  BusinessSearchItem,
  EntityId,
  EntityRel,
  UserSearchItem,
} from '@/domain/parties/services/roleService';

export type FoundParty = {
  id: EntityId;
  name?: string;
  picture?: string;
  /** There is one already, through which the account can open its plants. */
  relation?: EntityRel;
  info: BoundAccount | BoundOrganisation;
  /** By which a search finds it. */
  knownAs: string;
};

/** Nothing for an entry that lacks what it is about. */
export function partyOf(hit: UserSearchItem | BusinessSearchItem): FoundParty | [] {
  const relation = hit.entityRel;
  const role = {roleId: relation?.roleId, roleName: relation?.roleName ?? '', entityRelId: relation?.id};
  if ('userInfo' in hit && hit.userInfo?.id !== undefined) {
    const {id, name, photo, countryCode, phoneNumber, email} = hit.userInfo;
    const info = {name: name ?? '', ...contactOf(countryCode, phoneNumber, email), ...role, photo};
    return {id, name, picture: photo, relation, info, knownAs: email || phoneNumber || info.name};
  }
  if ('org' in hit && hit.org?.id !== undefined) {
    const {id, name, logo, category, type, areaId, timezone} = hit.org;
    const {adminName, adminCountryCode, adminPhoneNumber, adminEmail} = hit;
    const info = {
      name: adminName ?? '',
      ...contactOf(adminCountryCode, adminPhoneNumber, adminEmail),
      ...role,
      orgName: name,
      businessCategory: category,
      businessType: type,
      region: {areaId, timezone},
      logo,
    };
    return {id, name, picture: logo, relation, info, knownAs: name};
  }
  return [];
}

export function contactOf(countryCode?: string, phoneNumber?: string, email?: string) {
  const phone = countryCode && phoneNumber ? `+${countryCode}-${phoneNumber}` : '';
  return {email: email || '', phone, isPhone: phone !== ''};
}
