/*
 * Lets signed-in callers read and change their own account. Each handler gets the account from
 * `authenticate` and changes that object in place, so there is no separate step for saving. Checks
 * that can refuse a request come before the assignments, which leaves the account as it was after
 * a refusal.
 */
import {ApiError} from '../apiError';
import {describeMember, describeOrganisation, describeUser} from '../describeUsersAndOrganisations';
import {authenticate, createRouter, parseJsonBody} from '../endpointHelpers';
import {
  findAccount,
  getPhoneDigits,
  isCurrentPassword,
  isRegistered,
  rejectTakenIdentifiers,
  setPassword,
  validatePasswordHash,
  verifyCode,
} from '../world/identity';

/** The caller's own account: personal data, settings and password. */
export const accountRoutes = createRouter();

accountRoutes.get('/user-s/acc/org/login-user', c => {
  const {account, organisation, membership} = authenticate(c);
  const {orgPhoto, lastVisitTime, regArea, lastOrganisationId} = account;
  // This is the personal view, complete in itself. An account without `lastOrganisationId` gets
  // `isFirstLogin` 1 and `lastLoginOrgId` 0, while one with the value 7 gets 0 and 7.
  const response = {
    userInfo: {...describeUser(account), orgPhoto, lastVisitTime, regArea},
    organization: {},
    roleName: '',
    groupName: '',
    isFirstLogin: lastOrganisationId === undefined ? 1 : 0,
    lastLoginOrgId: lastOrganisationId ?? 0,
  };
  // Both are needed for the view of an organisation, which overrides the empty fields of the
  // personal one.
  if (!organisation || !membership) return c.json(response);

  const {role, orgUserDto} = describeMember(c, membership);
  return c.json({
    ...response,
    organization: describeOrganisation(c, organisation),
    // Clients treat an account with this field as a member of an organisation, so the personal view must not
    // contain it.
    orgUser: {userId: account.id, ...role},
    roleName: role.roleName,
    groupName: orgUserDto.groupName,
  });
});

accountRoutes.get('/user-s/acc/my/info', c => {
  const {account} = authenticate(c);
  return c.json({...describeUser(account), shouldUpdatePwd: false});
});

accountRoutes.post('/user-s/acc/my/info', async c => {
  const {account} = authenticate(c);
  const {name, photo, orgPhoto} = await parseJsonBody<{name?: string; photo?: string; orgPhoto?: string}>(c);
  // Fields missing from the body keep their value. An empty string is not missing, so it replaces
  // the old value.
  if (name !== undefined) account.name = name;
  if (photo !== undefined) account.photo = photo;
  if (orgPhoto !== undefined) account.orgPhoto = orgPhoto;
  return c.json({});
});

accountRoutes.post('/user-s/acc/my/username', async c => {
  const {account} = authenticate(c);
  const username = (await c.req.text()).trim();
  rejectTakenIdentifiers(c.var.world, {username}, account);
  account.username = username;
  return c.json({});
});

accountRoutes.post('/user-s/acc/my/email/:email', c => {
  const {account} = authenticate(c);
  const email = c.req.param('email').trim();
  // The purpose `bind` has to match the one with which the code was requested. The trimmed address
  // is used for the code, for the check for duplicates and for storage, so all three see the same
  // text.
  verifyCode(c.var.world, email, c.req.query('captcha'), 'bind');
  rejectTakenIdentifiers(c.var.world, {email}, account);
  account.email = email;
  return c.json({});
});

accountRoutes.post('/user-s/acc/my/phone-number/:countryCode/:phoneNumber', c => {
  const {account} = authenticate(c);
  const phone = {countryCode: c.req.param('countryCode'), phoneNumber: c.req.param('phoneNumber').trim()};
  // `verifyCode` takes the recipient as a single string, so the country code and the number are
  // combined first.
  verifyCode(c.var.world, getPhoneDigits(phone), c.req.query('captcha'), 'bind');
  rejectTakenIdentifiers(c.var.world, phone, account);
  // Copies the country code and the number together, so the account never has a new number with an
  // old country code.
  Object.assign(account, phone);
  return c.json({});
});

/**
 * Password recovery: sets a new password without the old one. The verification code proves that the caller owns the
 * e-mail address or phone number.
 */
accountRoutes.post('/user-s/acc/my/password/:new', c => {
  const {account} = authenticate(c);
  const {identifier = '', identityType, captcha} = c.req.query();
  // The comparison is by object: the identifier must lead to the very account that is signed in.
  // An unknown identifier and that of somebody else get the same error code.
  if (findAccount(c.var.world, identifier, Number(identityType)) !== account || !isRegistered(account)) {
    throw new ApiError('ACCOUNT_NOT_EXIST');
  }
  verifyCode(c.var.world, identifier, captcha, 'reset_pwd');
  setPassword(account, c.req.param('new'));
  return c.json({});
});

// Changes the password with the old one instead of a code. The second path segment distinguishes
// this route from the recovery above.
accountRoutes.post('/user-s/acc/my/password/:old/:new', c => {
  const {account} = authenticate(c);
  if (!isCurrentPassword(account, c.req.param('old'))) throw new ApiError('OLD_PASSWORD_WRONG');
  setPassword(account, c.req.param('new'));
  return c.json({});
});

// Arguments are evaluated from left to right, so the caller is authenticated before the format of
// the password is checked.
accountRoutes.put('/user-s/acc/password/check/:password', c =>
  c.json(isCurrentPassword(authenticate(c).account, validatePasswordHash(c.req.param('password')))),
);

accountRoutes.get('/user-s/acc/my/config', c => {
  const {id, tempUnit} = authenticate(c).account;
  return c.json({id, userId: id, tempUnit});
});

accountRoutes.post('/user-s/acc/my/config', async c => {
  const {account} = authenticate(c);
  // The conversion lets the string '2' pass like the number 2. A missing value becomes `NaN`,
  // which equals neither unit and is refused.
  const tempUnit = Number((await parseJsonBody<{tempUnit: number}>(c)).tempUnit);
  if (tempUnit !== 1 && tempUnit !== 2) throw new ApiError('PARAM_ERROR');
  account.tempUnit = tempUnit;
  return c.json({});
});

accountRoutes.post('/user-s/acc/my/language/:language', c => {
  authenticate(c).account.language = c.req.param('language');
  return c.json({});
});

/** Accepts the registration for push messages without storing it: the demonstration service sends none. */
accountRoutes.post('/user-s/acc/my/push-reg-info', async c => {
  authenticate(c);
  await parseJsonBody(c);
  return c.json({});
});

accountRoutes.get('/user-s/acc/user/privacy-policy-read-status', c =>
  c.json(authenticate(c).account.hasReadPrivacyPolicy),
);

accountRoutes.post('/user-s/acc/user/privacy-policy-read-status/yes', async c => {
  const {account} = authenticate(c);
  // Only the number 1 marks the policy as read. Any other value, or none, sets the mark back to
  // false.
  account.hasReadPrivacyPolicy = (await parseJsonBody<{readStatus?: number}>(c)).readStatus === 1;
  return c.json({});
});

/**
 * Exports the personal information. The real service sends it by e-mail, the demonstration service writes it to the
 * terminal.
 */
accountRoutes.post('/user-s/acc/info/:userId/email/:email/message', c => {
  const {account} = authenticate(c);
  // The id in the path must be that of the caller, so nobody can export the data of another
  // account.
  if (account.id !== Number(c.req.param('userId'))) throw new ApiError('NOT_PERMITTED');
  console.log(`Personal information for ${c.req.param('email').trim()}:`, describeUser(account));
  return c.json({});
});

/**
 * The ids of all panels on offer. Selections are checked against this list too, so an id removed
 * here can no longer be selected.
 */
const panels = [14, 15, 16];

accountRoutes.post('/user-s/acc/panel/list/a', c => {
  authenticate(c);
  return c.json(panels.map(id => ({id})));
});

// The order of `panelIds` is the order of display: [16, 14] gives panel 16 the `sort` 1 and panel
// 14 the `sort` 2.
accountRoutes.post('/user-s/acc/panel/checked/list/a', c =>
  c.json(
    authenticate(c).account.panelIds.map((panelId, index) => ({
      panelId,
      sort: index + 1,
      isChecked: 1,
      layout: null,
    })),
  ),
);

accountRoutes.post('/user-s/acc/panel/a', async c => {
  const {account} = authenticate(c);
  const selectedPanels = await parseJsonBody<{panelId: number}[]>(c);
  if (!Array.isArray(selectedPanels)) throw new ApiError('PARAM_ERROR');
  // Keeps the order of the request and drops unknown ids without an error: the panel ids '16', 99
  // and 14 are stored as [16, 14]. An empty list clears the selection.
  account.panelIds = selectedPanels.map(({panelId}) => Number(panelId)).filter(id => panels.includes(id));
  return c.json({});
});
