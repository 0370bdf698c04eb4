/** Converts users, organisations and members to the objects that responses contain. */
import {
  type Caller,
  describeRelation,
  getRequestLanguage,
  roleName,
  type ServiceContext,
} from './endpointHelpers';
import type {Account, Membership, Organisation} from './world/people';

/**
 * Works as a list of permitted fields: whatever else an account holds is dropped. `describeMember`
 * relies on this too, as it passes whole accounts.
 */
export const describeUser = ({id, name, username, email, countryCode, phoneNumber, photo}: Account) => ({
  id,
  name,
  username,
  email,
  countryCode,
  phoneNumber,
  photo,
});

/**
 * Destructuring the parameter keeps `nameList` out of `rest`, so the result has a single `name`
 * instead. No request body is passed on, so only the query can choose the language.
 */
export function describeOrganisation(c: ServiceContext, {nameList, ...rest}: Organisation) {
  const language = getRequestLanguage(c);
  // With names in `en` and `pl`, a request for `de` gets whichever of them comes first in the
  // list.
  const name = (nameList.find(one => one.language === language) ?? nameList[0])?.name ?? '';
  return {...rest, name};
}

/** Describes an organisation with its administrator and the caller's relation to it. */
export function describeOrganisationWithAdmin(c: ServiceContext, caller: Caller, organisation: Organisation) {
  const {accounts, memberships} = c.var.world;
  // The administrator may be missing, which gives empty strings below. `entityRel` is undefined if
  // the caller has no relation to the organisation, and JSON then omits it.
  const admin = accounts.find(({id}) => id === organisation.adminId);
  return {
    org: describeOrganisation(c, organisation),
    nameList: organisation.nameList,
    memberCount: memberships.filter(one => one.organisationId === organisation.id).length,
    entityRel: describeRelation(c, caller, {kind: 'organisation', id: organisation.id}),
    adminName: admin?.name ?? '',
    adminUsername: admin?.username ?? '',
    adminCountryCode: admin?.countryCode ?? '',
    adminPhoneNumber: admin?.phoneNumber ?? '',
    adminEmail: admin?.email ?? '',
  };
}

/** Describes a member of an organisation with department and role. */
export function describeMember(c: ServiceContext, {accountId, departmentId, roleId}: Membership) {
  // A membership holds only ids, so the names are looked up here. An unknown department or role
  // gives an empty name, and an unknown account leaves `userInfo` undefined.
  const {accounts, departments} = c.var.world;
  const account = accounts.find(({id}) => id === accountId);
  return {
    orgUserDto: {
      userInfo: account && describeUser(account),
      groupName: departments.find(({id}) => id === departmentId)?.name ?? '',
    },
    role: {roleId, roleName: roleName(c, roleId)},
  };
}
