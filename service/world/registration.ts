/** Creates accounts, organisations and relations. */
import {ApiError} from '../apiError';
import {rejectTakenIdentifiers, validatePasswordHash} from './identity';
import {
  type Account,
  commonOrganisationFields,
  createAccount,
  type LocalisedName,
  type Organisation,
  type UserOrOrganisation,
} from './people';
import {superAdminRoleId} from './roles';
import type {World} from './world';

export type AccountDetails = Partial<
  Pick<Account, 'name' | 'username' | 'email' | 'countryCode' | 'phoneNumber' | 'photo' | 'regArea'>
>;

/** Creates an account with which a user can sign in, or completes an account that has only been verified. */
export function registerAccount(
  world: World,
  person: AccountDetails,
  credential: unknown,
  incompleteAccount?: Account,
): Account {
  const {
    name,
    username = '',
    email = '',
    countryCode = '',
    phoneNumber = '',
    photo = '',
    regArea = '',
  } = person;
  if (!name?.trim() || !(email || phoneNumber)) throw new ApiError('PARAM_ERROR');
  const details = {name, username, email: email.trim(), countryCode, phoneNumber, photo, regArea};
  rejectTakenIdentifiers(world, details, incompleteAccount);

  const account = incompleteAccount ?? createAccount({id: world.nextId()});
  Object.assign(account, details, {credentials: [validatePasswordHash(credential)]});
  if (!incompleteAccount) world.accounts.push(account);
  return account;
}

export type OrganisationDetails = {
  nameList?: LocalisedName[];
  type?: number;
  category?: number;
  areaId?: number;
  timezone?: string;
  logo?: string;
};

/**
 * Returns the names without surrounding spaces, or throws if another organisation has one of them in the same
 * language.
 */
export function validateOrganisationNames(
  world: World,
  nameList: LocalisedName[] | undefined,
  own?: Organisation,
): LocalisedName[] {
  const names = (nameList ?? []).filter(({name}) => name?.trim());
  if (!names.length) throw new ApiError('PARAM_ERROR');
  const isTaken = world.organisations.some(
    organisation =>
      organisation !== own &&
      organisation.nameList.some(one =>
        names.some(({language, name}) => language === one.language && name.trim() === one.name),
      ),
  );
  if (isTaken) throw new ApiError('ORG_NAME_DUPLICATE');
  return names.map(({language, name}) => ({language, name: name.trim()}));
}

/** Creates an organisation with a top department and its administrator as the first member. */
export function createOrganisationWithAdmin(
  world: World,
  details: OrganisationDetails,
  adminId: number,
): Organisation {
  const {type = 1, category = 1, areaId = 0, timezone = '', logo = ''} = details;
  const nameList = validateOrganisationNames(world, details.nameList);
  const id = world.nextId();
  const topGroupId = world.nextId();
  const organisation: Organisation = {
    id,
    nameList,
    type,
    category,
    businessType: '1,2,3,4,5,6',
    areaId,
    timezone,
    adminId,
    topGroupId,
    logo,
    originalLogo: logo,
    createdDate: world.now(),
    ...commonOrganisationFields,
  };
  world.organisations.push(organisation);
  world.departments.push({id: topGroupId, organisationId: id, parentId: 0, name: nameList[0]?.name ?? ''});
  world.memberships.push({
    accountId: adminId,
    organisationId: id,
    departmentId: topGroupId,
    roleId: superAdminRoleId,
  });
  return organisation;
}

/** Returns the id of a role for relations, or throws if there is no such role. */
export function validateRelationRole(world: World, id: unknown): number {
  const role = world.roles.find(({kind, roleId}) => kind === 'outer' && roleId === Number(id));
  if (!role) throw new ApiError('ROLE_OR_FUNCTION_NOT_ALLOW_SELECTED');
  return role.roleId;
}

export function createRelation(
  world: World,
  from: UserOrOrganisation,
  to: UserOrOrganisation,
  roleId: number,
) {
  const relation = {id: world.nextId(), from, to, roleId, createdDate: world.now()};
  world.relations.push(relation);
  return relation;
}
