/** New accounts and organisations: by people for themselves, and by members for others. */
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

export const registrationRoutes = routes();

type Registration = {credential?: string; userInfo?: Person};

/** Completes the account that a verification code has opened; the address must be the one that had the code. */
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
  // Who registers for himself has agreed on the way here.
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

/** Somebody else's account; answers its id. */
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

/** An organisation with its administrator, related to the caller at once; answers the relation's id. */
registrationRoutes.post('/user-s/acc/entity-rel/org', async c => {
  const view = signedIn(c);
  const {world} = c.var;
  const body = await bodyOf<RelatedOrganisation>(c);
  const roleId = checkOuterRole(world, body.roleId);
  const {orgNameList: nameList, orgType: type, orgAreaId: areaId, orgTimezone: timezone, category} = body;
  const foundation = {nameList, type, areaId, timezone, category, logo: body.orgLogo};
  // The names are looked at first, so that a refusal leaves no administrator behind.
  checkNames(world, nameList);
  const {name, username, email, countryCode, phoneNumber, photo} = body;
  const admin = registerAccount(
    world,
    {name, username, email, countryCode, phoneNumber, photo},
    body.credential,
  );
  const organisation = foundOrganisation(world, foundation, admin.id);
  return c.json(relate(world, view.party, {kind: 'organisation', id: organisation.id}, roleId).id);
});

/** An organisation for an account that exists. */
registrationRoutes.post('/user-s/acc/org', async c => {
  const view = signedIn(c);
  const {nameList, org} = await bodyOf<{nameList: LocalName[]; org?: Foundation & {adminId?: number}}>(c);
  const adminId = Number(org?.adminId);
  // Only for oneself or for somebody one is related to.
  if (adminId !== view.account.id && !relationTo(c, view, {kind: 'user', id: adminId})) {
    throw new Refusal('NOT_PERMITTED');
  }
  return c.json(foundOrganisation(c.var.world, {...org, nameList}, adminId).id);
});
