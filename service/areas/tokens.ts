import {ApiError} from '../apiError';
import {authenticate, createRouter, findCaller, type ServiceContext, signOut} from '../endpointHelpers';
import {
  createSession,
  findAccount,
  IdentityType,
  isCurrentPassword,
  isRegistered,
  isSliderToken,
  normaliseIdentifier,
  verifyCode,
} from '../world/identity';
import {createAccount} from '../world/people';

/**
 * Tokens: signing in by password or verification code, switching between the personal and an organisation view, and
 * signing out.
 */
export const tokenRoutes = createRouter();

/** Number of wrong passwords after which users have to pass the slider verification. */
const maxFailedSignIns = 5;

type Form = Record<string, string>;

tokenRoutes.post('/oauth2-s/oauth/token', async c => {
  const form: Form = {};
  for (const [name, value] of Object.entries(await c.req.parseBody())) form[name] = String(value);

  if (form.grant_type === 'switch_org') return c.json(switchView(c, form));
  if (form.grant_type !== 'password') throw new ApiError('PARAM_ERROR');
  return c.json(form.password_type === 'captcha' ? signInByCode(c, form) : signInByPassword(c, form));
});

function signInByPassword(c: ServiceContext, {username = '', password = '', token, identity_type}: Form) {
  const {world, installation} = c.var;
  const identityType = Number(identity_type);
  const account = findAccount(world, username, identityType);

  if (account && account.failedSignIns >= maxFailedSignIns && !isSliderToken(token)) {
    throw new ApiError('AUTH_SLIDE_ERROR', 412);
  }
  if (account && isCurrentPassword(account, password)) {
    account.failedSignIns = 0;
    account.lastVisitTime = world.now();
    return createSession(world, {accountId: account.id});
  }
  if (account) account.failedSignIns++;

  // The response mentions an account in the other data centre only if the password is right. Otherwise anybody
  // could find out which accounts exist.
  const accountInOtherDataCentre =
    !account && findAccount(installation.otherWorld(world), username, identityType);
  throw new ApiError(
    accountInOtherDataCentre && isCurrentPassword(accountInOtherDataCentre, password)
      ? 'AUTH_USER_ALREADY_MIGRATED'
      : 'AUTH_INVALID_USERNAME_OR_PASSWORD',
    412,
  );
}

/**
 * Signs in with a verification code, to register or to recover a password. For a new address, this creates an
 * incomplete account without name and password. The registration then completes it.
 */
function signInByCode(c: ServiceContext, {username = '', password, identity_type}: Form) {
  const {world} = c.var;
  const identityType = Number(identity_type);
  try {
    verifyCode(world, username, password, 'reg', 'reset_pwd');
  } catch (error) {
    throw error instanceof ApiError && error.code === 'CAPTCHA_WRONG'
      ? new ApiError('AUTH_INVALID_CAPTCHA', 412)
      : error;
  }

  let account = findAccount(world, username, identityType);
  if (!account) {
    const address = normaliseIdentifier(username);
    const contact = identityType === IdentityType.email ? {email: address} : {phoneNumber: address};
    account = createAccount({id: world.nextId(), ...contact});
    world.accounts.push(account);
  }
  return createSession(world, {accountId: account.id});
}

function switchView(c: ServiceContext, form: Form) {
  const {world} = c.var;
  const caller = findCaller(world, form.access_token ?? '');
  if (!caller || !isRegistered(caller.account)) throw new ApiError('quorvane_token_invalid', 401);

  const {account} = caller;
  const organisationId = Number(form.org_id) || undefined;
  const isMember = world.memberships.some(
    one => one.accountId === account.id && one.organisationId === organisationId,
  );
  if (organisationId && !isMember) throw new ApiError('USER_NOT_EXIST_IN_ORGANIZATION', 412);
  if (form.record_flag === '1') account.lastOrganisationId = organisationId ?? 0;
  return createSession(world, {accountId: account.id, organisationId});
}

tokenRoutes.post('/oauth2-s/oauth/logout', c => {
  authenticate(c);
  signOut(c);
  return c.json({});
});
