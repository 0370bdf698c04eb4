/*
 * Lets callers delete their own account, or ask beforehand what prevents it. Both endpoints first
 * make sure that the account in the path is that of the caller and use the same check of
 * conditions. The deletion also demands a verification code, then removes the account, its
 * memberships, the organisations it administers and its sessions from the world.
 */
import {ApiError} from '../apiError';
import {describeOrganisation} from '../describeUsersAndOrganisations';
import {parseJsonBody, createRouter, authenticate, type ServiceContext} from '../endpointHelpers';
import {verifyCode, findAccount} from '../world/identity';
import {isSameUserOrOrganisation, type Account} from '../world/people';

/** Cancellation of accounts, and the conditions for it. */
export const cancellationRoutes = createRouter();

/**
 * Refuses any id but that of the signed-in caller, so the id in the path never selects another
 * account.
 */
function getOwnAccount(c: ServiceContext, userId: string): Account {
  const {account} = authenticate(c);
  if (account.id !== Number(userId)) throw new ApiError('NOT_PERMITTED');
  return account;
}

/**
 * Checks whether an account may be cancelled. It must not own any plants, and organisations that it administers
 * must not have plants, devices, departments or other members. Clients expect the misspelt field names.
 */
function checkConditions(c: ServiceContext, account: Account) {
  const {organisations, plants, devices, memberships, departments} = c.var.world;
  const administered = organisations.filter(({adminId}) => adminId === account.id);
  const describe = (list: typeof administered) => list.map(one => describeOrganisation(c, one));
  const exisitStationOrgList = describe(
    administered.filter(({id}) =>
      plants.some(({owner}) => isSameUserOrOrganisation(owner, {kind: 'organisation', id})),
    ),
  );
  const exisitDeviceOrgList = describe(
    administered.filter(({id}) => devices.some(({organisationId}) => organisationId === id)),
  );
  // One membership and one department are allowed, so an organisation with only its administrator
  // passes. A second of either blocks the cancellation.
  const exisitGroupAndUserOrgList = describe(
    administered.filter(
      ({id}) =>
        memberships.filter(one => one.organisationId === id).length > 1 ||
        departments.filter(one => one.organisationId === id).length > 1,
    ),
  );
  // Plants that the user owns personally. The kind is part of the comparison, since a user and an
  // organisation could have the same id.
  const exisitUserStationRel = plants.some(({owner}) =>
    isSameUserOrOrganisation(owner, {kind: 'user', id: account.id}),
  );
  return {
    pass:
      !exisitStationOrgList.length &&
      !exisitDeviceOrgList.length &&
      !exisitGroupAndUserOrgList.length &&
      !exisitUserStationRel,
    exisitStationOrgList,
    exisitDeviceOrgList,
    exisitGroupAndUserOrgList,
    exisitUserStationRel,
  };
}

cancellationRoutes.get('/user-s/cancel/check/:userId', c =>
  c.json(checkConditions(c, getOwnAccount(c, c.req.param('userId')))),
);

type Cancellation = {captcha?: string; identifier?: string; identityType?: number};

cancellationRoutes.post('/user-s/cancel/:userId', async c => {
  const {world} = c.var;
  const account = getOwnAccount(c, c.req.param('userId'));
  const {captcha, identifier = '', identityType} = await parseJsonBody<Cancellation>(c);
  if (findAccount(world, identifier, Number(identityType)) !== account)
    throw new ApiError('ACCOUNT_NOT_EXIST');
  verifyCode(world, identifier, captcha, 'confirm_code');
  // Checked again here, because the world may have changed since the client asked, or the client
  // may not have asked at all.
  if (!checkConditions(c, account).pass) throw new ApiError('CANCEL_ACCOUNT_NOT_ALLOWED');

  // All refusals lie above this line, so a refused request removes nothing. Plants and devices
  // need no clean-up, since the conditions rule out any that belong to the user or these
  // organisations.
  world.accounts = world.accounts.filter(one => one !== account);
  world.memberships = world.memberships.filter(one => one.accountId !== account.id);
  world.organisations = world.organisations.filter(one => one.adminId !== account.id);
  // Ends every session of the account, not just the one that sent this request. A `Map` allows
  // entries to be deleted during the loop.
  for (const [token, {accountId}] of world.sessions) {
    if (accountId === account.id) world.sessions.delete(token);
  }
  return c.json({cancelSuccess: true});
});
