/** People and organisations as answers show them. */
import {relationTo, type ServiceContext, type View} from './routes';
import type {Account, Organisation} from './world/people';

/**
 * Names the fields to copy instead of spreading the account, so other account data stays out of
 * responses. A new field appears in them only once it is added here.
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
 * Without a name in the language, the first in the list is used, and an empty list gives an empty
 * string.
 */
const nameIn = (language: string, {nameList}: Organisation) =>
  (nameList.find(one => one.language === language) ?? nameList[0])?.name ?? '';

export const describeOrganisation = (language: string, organisation: Organisation) => {
  // Takes `nameList` out of the copy, since `name` replaces it. `describeWithAdmin` returns the
  // full list next to `org`.
  const {nameList: _, ...rest} = organisation;
  return {...rest, name: nameIn(language, organisation), system: 'Vantrelo', operateObject: 1};
};

/** An organisation with its administrator, and how the caller is related to it. */
export function describeWithAdmin(
  c: ServiceContext,
  view: View,
  language: string,
  organisation: Organisation,
) {
  const {accounts, memberships} = c.var.world;
  // If no account has this id, the admin fields below become empty strings and the request still
  // succeeds.
  const admin = accounts.find(({id}) => id === organisation.adminId);
  return {
    org: describeOrganisation(language, organisation),
    nameList: organisation.nameList,
    memberCount: memberships.filter(one => one.organisationId === organisation.id).length,
    entityRel: relationTo(c, view, {kind: 'organisation', id: organisation.id}),
    adminName: admin?.name ?? '',
    adminUsername: admin?.username ?? '',
    adminCountryCode: admin?.countryCode ?? '',
    adminPhoneNumber: admin?.phoneNumber ?? '',
    adminEmail: admin?.email ?? '',
  };
}
