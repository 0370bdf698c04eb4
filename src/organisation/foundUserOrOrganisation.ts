import type {GrantedAccount, GrantedOrganisation} from '@/domain/parties/boundAccount';
import type {
  BusinessSearchItem,
  EntityId,
  EntityRel,
  UserSearchItem,
} from '@/domain/parties/services/roleService';

/** A user or an organisation from the search results. */
export type FoundUserOrOrganisation = {
  id: EntityId;
  name?: string;
  picture?: string;
  /** The record that contains the role of this user or organisation. Missing if there is none yet. */
  relation?: EntityRel;
  info: GrantedAccount | GrantedOrganisation;
  /** A search for this keyword finds this user or organisation again. */
  searchKeyword: string;
};

/** Converts a search result. Returns an empty list for an incomplete one, so that `flatMap` leaves it out. */
export function parseSearchResult(hit: UserSearchItem | BusinessSearchItem): FoundUserOrOrganisation | [] {
  const relation = hit.entityRel;
  const role = {roleId: relation?.roleId, roleName: relation?.roleName ?? '', entityRelId: relation?.id};
  if ('userInfo' in hit && hit.userInfo?.id !== undefined) {
    const {id, name, photo, countryCode, phoneNumber, email} = hit.userInfo;
    const info = {name: name ?? '', ...buildContact(countryCode, phoneNumber, email), ...role, photo};
    return {id, name, picture: photo, relation, info, searchKeyword: email || phoneNumber || info.name};
  }
  if ('org' in hit && hit.org?.id !== undefined) {
    const {id, name, logo, category, type, areaId, timezone} = hit.org;
    const {adminName, adminCountryCode, adminPhoneNumber, adminEmail} = hit;
    const info = {
      name: adminName ?? '',
      ...buildContact(adminCountryCode, adminPhoneNumber, adminEmail),
      ...role,
      orgName: name,
      businessCategory: category,
      businessType: type,
      region: {areaId, timezone},
      logo,
    };
    return {id, name, picture: logo, relation, info, searchKeyword: name};
  }
  return [];
}

/** Returns the e-mail address and the phone number, such as "+49-1701234567". A missing one is empty. */
export function buildContact(countryCode?: string, phoneNumber?: string, email?: string) {
  const phone = countryCode && phoneNumber ? `+${countryCode}-${phoneNumber}` : '';
  return {email: email || '', phone, isPhone: phone !== ''};
}
