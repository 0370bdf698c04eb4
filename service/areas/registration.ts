import {ApiError} from '../apiError';
import {authenticate, createRouter, describeRelation, parseJsonBody} from '../endpointHelpers';
import {getPhoneDigits, isRegistered, normaliseIdentifier} from '../world/identity';
import {
  type AccountDetails,
  createOrganisationWithAdmin,
  createRelation,
  type OrganisationDetails,
  registerAccount,
  validateOrganisationNames,
  validateRelationRole,
} from '../world/registration';
import type {LocalisedName} from '../world/people';

/** Registration of accounts and organisations, for the caller or for others. */
export const registrationRoutes = createRouter();

type Registration = {credential?: string; userInfo?: AccountDetails};

/**
 * Completes an account that was created by signing in with a verification code. The e-mail address or phone number must
 * be the one that received the code.
 */
registrationRoutes.post('/user-s/acc/register', async c => {
  const {account} = authenticate(c);
  if (isRegistered(account)) throw new ApiError('ACCOUNT_ALREADY_REGISTED');
  const {credential, userInfo = {}} = await parseJsonBody<Registration>(c);
  const {email = '', countryCode = '', phoneNumber = ''} = userInfo;
  const isVerified = email
    ? normaliseIdentifier(email) === account.email && !phoneNumber
    : getPhoneDigits({countryCode, phoneNumber}) === getPhoneDigits(account);
  if (!isVerified) throw new ApiError('CAPTCHA_WRONG');
  registerAccount(c.var.world, userInfo, credential, account);
  // Clients only let users register after they have accepted the privacy policy.
  account.hasReadPrivacyPolicy = true;
  return c.json({});
});

registrationRoutes.post('/user-s/acc/org/register', async c => {
  const {account} = authenticate(c);
  if (!isRegistered(account)) throw new ApiError('ACCOUNT_NOT_EXIST');
  const {nameList, org} = await parseJsonBody<{nameList: LocalisedName[]; org?: OrganisationDetails}>(c);
  createOrganisationWithAdmin(c.var.world, {...org, nameList}, account.id);
  return c.json({});
});

/** Creates an account for another user and returns its id. */
registrationRoutes.post('/user-s/acc/user', async c => {
  authenticate(c);
  const {credential, userInfo = {}} = await parseJsonBody<Registration>(c);
  return c.json(registerAccount(c.var.world, userInfo, credential).id);
});

type RelatedOrganisation = AccountDetails & {
  credential?: string;
  roleId?: number;
  orgNameList?: LocalisedName[];
  orgType?: number;
  orgAreaId?: number;
  orgTimezone?: string;
  category?: number;
  orgLogo?: string;
};

/** Creates an organisation with its administrator and a relation to the caller. Returns the id of the relation. */
registrationRoutes.post('/user-s/acc/entity-rel/org', async c => {
  const caller = authenticate(c);
  const {world} = c.var;
  const body = await parseJsonBody<RelatedOrganisation>(c);
  const roleId = validateRelationRole(world, body.roleId);
  const {orgNameList: nameList, orgType: type, orgAreaId: areaId, orgTimezone: timezone, category} = body;
  const details = {nameList, type, areaId, timezone, category, logo: body.orgLogo};
  // Check the names before creating the administrator. Otherwise, an account without an organisation would remain if a
  // name is taken.
  validateOrganisationNames(world, nameList);
  const {name, username, email, countryCode, phoneNumber, photo} = body;
  const admin = registerAccount(
    world,
    {name, username, email, countryCode, phoneNumber, photo},
    body.credential,
  );
  const organisation = createOrganisationWithAdmin(world, details, admin.id);
  return c.json(createRelation(world, caller.party, {kind: 'organisation', id: organisation.id}, roleId).id);
});

/** Creates an organisation with an existing account as its administrator. */
registrationRoutes.post('/user-s/acc/org', async c => {
  const caller = authenticate(c);
  const {nameList, org} = await parseJsonBody<{
    nameList: LocalisedName[];
    org?: OrganisationDetails & {adminId?: number};
  }>(c);
  const adminId = Number(org?.adminId);
  // The administrator has to be the caller, or a user to whom the caller has a relation.
  if (adminId !== caller.account.id && !describeRelation(c, caller, {kind: 'user', id: adminId})) {
    throw new ApiError('NOT_PERMITTED');
  }
  return c.json(createOrganisationWithAdmin(c.var.world, {...org, nameList}, adminId).id);
});
