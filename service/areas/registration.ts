import {Refusal} from '../refusal';
import {bodyOf, relationTo, routes, signedIn} from '../routes';
import {isRegistered, phoneDigits, plainAddress} from '../world/identity';
import {
  checkNames,
  checkOuterRole,
  foundOrganisation,
  registerAccount,
  relate,
  type Foundation,
  type Person,
} from '../world/founding';
import type {LocalName} from '../world/people';

/** Registration of accounts and organisations, for the caller or for others. */
export const registrationRoutes = routes();

type Registration = {credential?: string; userInfo?: Person};

/**
 * Completes an account that was created by signing in with a verification code. The contact must be the one that
 * received the code.
 */
registrationRoutes.post('/user-s/acc/register', async c => {
  const {account} = signedIn(c);
  if (isRegistered(account)) throw new Refusal('ACCOUNT_ALREADY_REGISTED');
  const {credential, userInfo = {}} = await bodyOf<Registration>(c);
  const {email = '', countryCode = '', phoneNumber = ''} = userInfo;
  const isVerified = email
    ? plainAddress(email) === account.email && !phoneNumber
    : phoneDigits({countryCode, phoneNumber}) === phoneDigits(account);
  if (!isVerified) throw new Refusal('CAPTCHA_WRONG');
  registerAccount(c.var.world, userInfo, credential, account);
  // Clients only let users register after they have accepted the privacy policy.
  account.hasReadPrivacyPolicy = true;
  return c.json({});
});

registrationRoutes.post('/user-s/acc/org/register', async c => {
  const {account} = signedIn(c);
  if (!isRegistered(account)) throw new Refusal('ACCOUNT_NOT_EXIST');
  const {nameList, org} = await bodyOf<{nameList: LocalName[]; org?: Foundation}>(c);
  foundOrganisation(c.var.world, {...org, nameList}, account.id);
  return c.json({});
});

/** Creates an account for another user and returns its id. */
registrationRoutes.post('/user-s/acc/user', async c => {
  signedIn(c);
  const {credential, userInfo = {}} = await bodyOf<Registration>(c);
  return c.json(registerAccount(c.var.world, userInfo, credential).id);
});

type RelatedOrganisation = Person & {
  credential?: string;
  roleId?: number;
  orgNameList?: LocalName[];
  orgType?: number;
  orgAreaId?: number;
  orgTimezone?: string;
  category?: number;
  orgLogo?: string;
};

/** Creates an organisation with its administrator and a relation to the caller. Returns the id of the relation. */
registrationRoutes.post('/user-s/acc/entity-rel/org', async c => {
  const caller = signedIn(c);
  const {world} = c.var;
  const body = await bodyOf<RelatedOrganisation>(c);
  const roleId = checkOuterRole(world, body.roleId);
  const {orgNameList: nameList, orgType: type, orgAreaId: areaId, orgTimezone: timezone, category} = body;
  const details = {nameList, type, areaId, timezone, category, logo: body.orgLogo};
  // The names are checked first: if they are taken, no account may be created for the administrator.
  checkNames(world, nameList);
  const {name, username, email, countryCode, phoneNumber, photo} = body;
  const admin = registerAccount(
    world,
    {name, username, email, countryCode, phoneNumber, photo},
    body.credential,
  );
  const organisation = foundOrganisation(world, details, admin.id);
  return c.json(relate(world, caller.party, {kind: 'organisation', id: organisation.id}, roleId).id);
});

/** Creates an organisation with an existing account as its administrator. */
registrationRoutes.post('/user-s/acc/org', async c => {
  const caller = signedIn(c);
  const {nameList, org} = await bodyOf<{nameList: LocalName[]; org?: Foundation & {adminId?: number}}>(c);
  const adminId = Number(org?.adminId);
  // The administrator has to be the caller, or a user to whom the caller has a relation.
  if (adminId !== caller.account.id && !relationTo(c, caller, {kind: 'user', id: adminId})) {
    throw new Refusal('NOT_PERMITTED');
  }
  return c.json(foundOrganisation(c.var.world, {...org, nameList}, adminId).id);
});
