/*
 * Creates and edits plants and controls who else can see them. Creating and editing both read the
 * body through `readPlantRecords`, which brings times and decimals into the form of the responses.
 * Sharing takes two forms: `relationIds` on a plant refer to relations with users or
 * organisations, and `memberIds` hold accounts from within an organisation. Routes that change
 * something finish their lookups and checks before the first assignment, so a refused request
 * leaves the plants as they were.
 */
import {PermissionType} from '@/foundation/enums/permission';
import {ApiError} from '../apiError';
import {describeMember, describeOrganisation, describeUser} from '../describeUsersAndOrganisations';
import {
  parseJsonBody,
  getRequestedPage,
  createRouter,
  authenticate,
  authenticateMember,
  type ServiceContext,
} from '../endpointHelpers';
import {getOwnPlant, isLimitedToAssignedPlants, getVisiblePlant} from '../plantAccess';
import {isSameUserOrOrganisation, type Organisation, type Relation} from '../world/people';
import {createPlant, type PlantRecord} from '../world/plants';

/** Creating and editing plants, and sharing them with users, organisations and members. */
export const plantRoutes = createRouter();

/** Converts the time strings of request bodies to epoch seconds, which responses contain. */
const toEpochSeconds = (time: unknown) =>
  typeof time === 'string' && time ? Math.floor(Date.parse(time) / 1000) : time;

/**
 * One list covers both the station and the finance record. Strings under other names stay strings,
 * even if they consist of digits.
 */
const decimalFields = [
  'installedCapacity',
  'installationAzimuthAngle',
  'installationTiltAngle',
  'mergeElectricPrice',
  'constructionCost',
];

/** Converts the decimal strings of request bodies to numbers, which responses contain. */
const convertDecimals = (record: Record<string, unknown> = {}) =>
  Object.fromEntries(
    Object.entries(record).map(([name, value]) => [
      name,
      decimalFields.includes(name) && typeof value === 'string' && value ? Number(value) : value,
    ]),
  );

/**
 * Reads the complete records of a plant from the body, except the id and the creation date, which clients cannot
 * change.
 */
async function readPlantRecords(c: ServiceContext, createdDate: unknown): Promise<PlantRecord> {
  // The default for `station` lets a body without it reach the check of the name and fail with
  // `PARAM_ERROR`, instead of failing while it is taken apart.
  const {
    station: {id: _, ...station} = {},
    finance,
    metering = {},
  } = await parseJsonBody<Partial<PlantRecord>>(c);
  if (!station.name) throw new ApiError('PARAM_ERROR');
  // '1970-01-02T00:00:00Z' becomes 86400, while a value that is already a number passes unchanged.
  // In the result, this value and `createdDate` come after the spread so that they replace what
  // the client sent.
  const startOperatingTime = toEpochSeconds(station.startOperatingTime);
  return {
    station: {...convertDecimals(station), startOperatingTime, createdDate},
    finance: convertDecimals(finance),
    metering,
  };
}

plantRoutes.post('/maintain-s/station', async c => {
  const {account, party} = authenticate(c, PermissionType.SYSTEM_PLANT_ADD);
  const {world} = c.var;
  const plant = createPlant({
    ...(await readPlantRecords(c, Math.floor(world.now() / 1000))),
    id: world.nextId(),
    owner: party,
    // Assign the plant to its creator. Otherwise, a member who only sees assigned plants could not see the new one.
    memberIds: isLimitedToAssignedPlants(c) ? [account.id] : [],
  });
  world.plants.push(plant);
  return c.json({...plant.station, id: plant.id});
});

plantRoutes.post('/maintain-s/station/:id{\\d+}', async c => {
  authenticate(c, PermissionType.GLOBAL_PLANT_EDIT);
  const plant = getVisiblePlant(c, c.req.param('id'), PermissionType.OWN_PLANT_EDIT);
  // Replaces the three records as a whole, so station fields missing from the body are lost. The
  // creation date survives because it is passed in. The id, the owner and the shares are not part
  // of the records and stay.
  Object.assign(plant, await readPlantRecords(c, plant.station.createdDate));
  return c.json({});
});

plantRoutes.get('/maintain-s/station/:id{\\d+}/detail', c => {
  const {id, station, finance, metering} = getVisiblePlant(c, c.req.param('id'));
  // The id is added here because `readPlantRecords` strips it from the station record.
  return c.json({station: {...station, id}, finance, metering});
});

/**
 * Resolves the relation ids of the plant and keeps one kind of recipient, since users and
 * organisations share the same list of ids.
 */
function findGrants(c: ServiceContext, kind: Relation['to']['kind']): Relation[] {
  const {relationIds} = getVisiblePlant(c, c.req.param('id') ?? '');
  return c.var.world.relations.filter(({id, to}) => relationIds.includes(id) && to.kind === kind);
}

plantRoutes.get('/maintain-s/station/:id/queryRelated/users', c => {
  // The id in `entityRel` is that of the relation, not of the account. It is what the route for
  // ending access expects as `relationId`. If the account no longer exists, the row remains
  // without user details.
  const rows = findGrants(c, 'user').map(({id, roleId, to}) => {
    const account = c.var.world.accounts.find(one => one.id === to.id);
    return {userInfoDto: {userInfo: account && describeUser(account)}, entityRel: {id, roleId}};
  });
  return c.json(getRequestedPage(c, rows));
});

plantRoutes.get('/maintain-s/station/:id/queryRelated/businesses', c => {
  const rows = findGrants(c, 'organisation').map(({id, roleId, to}) => {
    const organisation = c.var.world.organisations.find(one => one.id === to.id);
    return {
      orgDto: {org: organisation && describeOrganisation(c, organisation)},
      entityRel: {id, roleId},
    };
  });
  return c.json(getRequestedPage(c, rows));
});

plantRoutes.get('/maintain-s/station/:id/assignment/member', c => {
  const {organisation} = authenticateMember(c);
  const {memberIds} = getVisiblePlant(c, c.req.param('id'));
  // `memberIds` can contain accounts of several organisations, so the rows are limited to the
  // organisation of the caller.
  const rows = c.var.world.memberships
    .filter(one => one.organisationId === organisation.id && memberIds.includes(one.accountId))
    .map(one => describeMember(c, one));
  return c.json(getRequestedPage(c, rows));
});

type Grant = {stationIdList: number[]; entityRelIdList: number[]};

// Registers the same two routes for users and for organisations. The path and the kind are
// separate entries because organisations are called `business` in the path.
for (const [path, kind, rightToAdd, rightToRemove] of [
  ['user', 'user', PermissionType.GLOBAL_PLANT_RELATE_USER, PermissionType.GLOBAL_PLANT_REMOVE_USER],
  [
    'business',
    'organisation',
    PermissionType.GLOBAL_PLANT_RELATE_BUSINESS,
    PermissionType.GLOBAL_PLANT_REMOVE_BUSINESS,
  ],
] as const) {
  plantRoutes.post(`/maintain-s/station/addRelated/${path}`, async c => {
    const {party} = authenticate(c, rightToAdd);
    const {stationIdList = [], entityRelIdList = []} = await parseJsonBody<Partial<Grant>>(c);
    const plants = stationIdList.map(id => getOwnPlant(c, id));
    // Only relations that the caller's own side has granted, and that lead to the right kind of
    // recipient, may be attached to a plant.
    const isOwn = (id: number) =>
      c.var.world.relations.some(
        one => one.id === id && one.to.kind === kind && isSameUserOrOrganisation(one.from, party),
      );
    if (!entityRelIdList.every(isOwn)) throw new ApiError('NO_PERMISSION_RELATED');
    // The set prevents duplicates: [4, 5] with [5, 9] added becomes [4, 5, 9].
    for (const plant of plants) plant.relationIds = [...new Set([...plant.relationIds, ...entityRelIdList])];
    return c.json({});
  });

  /**
   * Ends the access of another user or organisation to a plant. Members of the owner need a permission for this. The
   * other user or organisation can always give up the access.
   */
  plantRoutes.delete(`/maintain-s/station/:id/deleteRelated/${path}/:relationId`, c => {
    // No right is requested yet, because a recipient who gives up access needs none. The second
    // call below demands it from the owner's side only.
    const {party} = authenticate(c);
    const plant = getVisiblePlant(c, c.req.param('id'));
    const relation = c.var.world.relations.find(
      ({id, to}) => id === Number(c.req.param('relationId')) && to.kind === kind,
    );
    const isOwner = isSameUserOrOrganisation(plant.owner, party);
    if (isOwner) authenticate(c, rightToRemove);
    if (!relation || !(isOwner || isSameUserOrOrganisation(relation.to, party))) {
      throw new ApiError('NO_PERMISSION_RELATED');
    }
    // Only the link from this plant is removed. The relation itself remains, so other plants
    // shared through it are unaffected.
    plant.relationIds = plant.relationIds.filter(id => id !== relation.id);
    return c.json({});
  });
}

/** Throws unless all accounts are members of the organisation. */
function requireMembers(c: ServiceContext, organisation: Organisation, accountIds: number[]) {
  const isMember = (accountId: number) =>
    c.var.world.memberships.some(
      one => one.organisationId === organisation.id && one.accountId === accountId,
    );
  // An empty list passes.
  if (!accountIds.every(isMember)) throw new ApiError('USER_NOT_EXIST_IN_ORGANIZATION');
}

plantRoutes.post('/maintain-s/station/assignment/member', async c => {
  const {organisation} = authenticateMember(c, PermissionType.GLOBAL_PLANT_RELATE_MEMBER);
  const {stationIds = [], watcherIds = []} = await parseJsonBody<{
    stationIds?: number[];
    watcherIds?: number[];
  }>(c);
  const plants = stationIds.map(id => getVisiblePlant(c, id));
  // Has to run before the loop, or some plants would already have new members when an unknown
  // account is found.
  requireMembers(c, organisation, watcherIds);
  for (const plant of plants) plant.memberIds = [...new Set([...plant.memberIds, ...watcherIds])];
  return c.json({});
});

plantRoutes.delete('/maintain-s/station/:id/assignment/member/:userId', c => {
  const {organisation} = authenticateMember(c, PermissionType.GLOBAL_PLANT_REMOVE_MEMBER);
  const plant = getVisiblePlant(c, c.req.param('id'));
  // The path yields a string, but `memberIds` holds numbers, and the strict comparisons would
  // never match without the conversion.
  const userId = Number(c.req.param('userId'));
  // Keeps an organisation from removing accounts that belong only to another one.
  requireMembers(c, organisation, [userId]);
  plant.memberIds = plant.memberIds.filter(id => id !== userId);
  return c.json({});
});
