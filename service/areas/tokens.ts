/** Tokens: sign-in by password or code, the change of view, and sign-out. */
import {Refusal} from '../refusal';
import {routes, signedIn, signOut, viewOfToken, type ServiceContext} from '../routes';
import {
  checkCode,
  findAccount,
  hasPassword,
  IdentityType,
  isRegistered,
  openSession,
  passedSlider,
  plainAddress,
} from '../world/identity';
import {createAccount} from '../world/people';

export const tokenRoutes = routes();

/** After so many wrong passwords the slider has to be passed first. */
const freeSignIns = 5;

type Form = Record<string, string>;

tokenRoutes.post('/oauth2-s/oauth/token', async c => {
  const form: Form = {};
  for (const [name, value] of Object.entries(await c.req.parseBody())) form[name] = String(value);

  if (form.grant_type === 'switch_org') return c.json(changeView(c, form));
  if (form.grant_type !== 'password') throw new Refusal('PARAM_ERROR');
  return c.json(form.password_type === 'captcha' ? signInByCode(c, form) : signInByPassword(c, form));
});

function signInByPassword(c: ServiceContext, {username = '', password = '', token, identity_type}: Form) {
  const {world, installation} = c.var;
  const identityType = Number(identity_type);
  const account = findAccount(world, username, identityType);

  if (account && account.failedSignIns >= freeSignIns && !passedSlider(token)) {
    throw new Refusal('AUTH_SLIDE_ERROR', 412);
  }
  if (account && hasPassword(account, password)) {
    account.failedSignIns = 0;
    account.lastVisitTime = world.now();
    return openSession(world, {accountId: account.id});
  }
  if (account) account.failedSignIns++;

  // Only who knows the password learns that the account lives elsewhere.
  const elsewhere = !account && findAccount(installation.otherWorld(world), username, identityType);
  throw new Refusal(
    elsewhere && hasPassword(elsewhere, password)
      ? 'AUTH_USER_ALREADY_MIGRATED'
      : 'AUTH_INVALID_USERNAME_OR_PASSWORD',
    412,
  );
}

/** Registration and recovery. A new address gets an account without name and password, to be completed. */
function signInByCode(c: ServiceContext, {username = '', password, identity_type}: Form) {
  const {world} = c.var;
  const identityType = Number(identity_type);
  try {
    checkCode(world, username, password, 'reg', 'reset_pwd');
  } catch (error) {
    throw error instanceof Refusal && error.code === 'CAPTCHA_WRONG'
      ? new Refusal('AUTH_INVALID_CAPTCHA', 412)
      : error;
  }

  let account = findAccount(world, username, identityType);
  if (!account) {
    const address = plainAddress(username);
    const contact = identityType === IdentityType.email ? {email: address} : {phoneNumber: address};
    account = createAccount({id: world.nextId(), ...contact});
    world.accounts.push(account);
  }
  return openSession(world, {accountId: account.id});
}

function changeView(c: ServiceContext, form: Form) {
  const {world} = c.var;
  const view = viewOfToken(world, form.access_token ?? '');
  if (!view || !isRegistered(view.account)) throw new Refusal('quorvane_token_invalid', 401);

  const {account} = view;
  const organisationId = Number(form.org_id) || undefined;
  const isMember = world.memberships.some(
    one => one.accountId === account.id && one.organisationId === organisationId,
  );
  if (organisationId && !isMember) throw new Refusal('USER_NOT_EXIST_IN_ORGANIZATION', 412);
  if (form.record_flag === '1') account.lastOrganisationId = organisationId ?? 0;
  return openSession(world, {accountId: account.id, organisationId});
}

tokenRoutes.post('/oauth2-s/oauth/logout', c => {
  signedIn(c);
  signOut(c);
  return c.json({});
});
