/** Creates accounts, organisations and relations. */
import {Refusal} from '../refusal';
import {checkDigest, checkIsFree} from './identity';
import {
  createAccount,
  sameForAll,
  type Account,
  type LocalName,
  type Organisation,
  type Party,
} from './people';
import {superAdminRole} from './roles';
import type {World} from './world';

export type Person = Partial<
  Pick<Account, 'name' | 'username' | 'email' | 'countryCode' | 'phoneNumber' | 'photo' | 'regArea'>
>;

/** Creates an account with which a user can sign in, or completes an account that has only been verified. */
export function registerAccount(
  world: World,
  person: Person,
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
  if (!name?.trim() || !(email || phoneNumber)) throw new Refusal('PARAM_ERROR');
  const details = {name, username, email: email.trim(), countryCode, phoneNumber, photo, regArea};
  checkIsFree(world, details, incompleteAccount);

  const account = incompleteAccount ?? createAccount({id: world.nextId()});
  Object.assign(account, details, {credentials: [checkDigest(credential)]});
  if (!incompleteAccount) world.accounts.push(account);
  return account;
}

export type Foundation = {
  nameList?: LocalName[];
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
export function checkNames(world: World, nameList: LocalName[] | undefined, own?: Organisation): LocalName[] {
  const names = (nameList ?? []).filter(({name}) => name?.trim());
  if (!names.length) throw new Refusal('PARAM_ERROR');
  const isTaken = world.organisations.some(
    organisation =>
      organisation !== own &&
      organisation.nameList.some(one =>
        names.some(({language, name}) => language === one.language && name.trim() === one.name),
      ),
  );
  if (isTaken) throw new Refusal('ORG_NAME_DUPLICATE');
  return names.map(({language, name}) => ({language, name: name.trim()}));
}

/** Creates an organisation with a top department and its administrator as the first member. */
export function foundOrganisation(world: World, details: Foundation, adminId: number): Organisation {
  const {type = 1, category = 1, areaId = 0, timezone = '', logo = ''} = details;
  const nameList = checkNames(world, details.nameList);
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
    ...sameForAll,
  };
  world.organisations.push(organisation);
  world.departments.push({id: topGroupId, organisationId: id, parentId: 0, name: nameList[0]?.name ?? ''});
  world.memberships.push({
    accountId: adminId,
    organisationId: id,
    departmentId: topGroupId,
    roleId: superAdminRole,
  });
  return organisation;
}

/** Returns the id of a role for relations, or throws if there is no such role. */
export function checkOuterRole(world: World, id: unknown): number {
  const role = world.roles.find(({kind, roleId}) => kind === 'outer' && roleId === Number(id));
  if (!role) throw new Refusal('ROLE_OR_FUNCTION_NOT_ALLOW_SELECTED');
  return role.roleId;
}

export function relate(world: World, from: Party, to: Party, roleId: number) {
  const relation = {id: world.nextId(), from, to, roleId, createdDate: world.now()};
  world.relations.push(relation);
  return relation;
}
