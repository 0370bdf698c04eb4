/*
 * Manages a party's tags and puts them on plants or takes them off. Tags are kept in `world.tags`
 * with their owner, while plants hold only tag ids, so deleting a tag must update both. Each
 * change first limits the tags to those of the caller's current party, and names and ids from the
 * request are checked against that set before anything is modified.
 */
import {PermissionType} from '@/foundation/enums/permission';
import {ApiError} from '../apiError';
import {
  authenticate,
  createRouter,
  getRequestedPage,
  matchesKeyword,
  parseJsonBody,
  type ServiceContext,
  sortRows,
} from '../endpointHelpers';
import {getVisiblePlant} from '../plantAccess';
import {isSameUserOrOrganisation} from '../world/people';
import {describeTags} from './plantList';

/** Tags, and their assignment to plants. */
export const tagRoutes = createRouter();

const maxTags = 200;
const maxTagsPerPlant = 5;

const {MANAGE_TAG_LIST, MANAGE_TAG_ADD, MANAGE_TAG_EDIT, MANAGE_TAG_DELETE, GLOBAL_PLANT_TAG} =
  PermissionType;

/** Returns the tags of the caller's organisation, or in the personal view those of the account. */
const getOwnTags = (c: ServiceContext) => {
  const {party} = authenticate(c);
  return c.var.world.tags.filter(({owner}) => isSameUserOrOrganisation(owner, party));
};

/**
 * Trims before checking, so a name of spaces counts as empty, and 50 characters are the most that
 * pass. Names must be unique among the caller's own tags only, and the comparison is
 * case-sensitive. When renaming, `ownId` excludes the tag itself, so saving an unchanged name is
 * no duplicate.
 */
function validateTagName(c: ServiceContext, given: unknown, ownId?: number): string {
  const name = String(given ?? '').trim();
  if (!name || name.length > 50) throw new ApiError('PARAM_ERROR');
  if (getOwnTags(c).some(one => one.name === name && one.id !== ownId))
    throw new ApiError('TAG_NAME_DUPLICATE');
  return name;
}

tagRoutes.get('/tag-s/tag/list', c => {
  authenticate(c, MANAGE_TAG_LIST);
  const found = getOwnTags(c).filter(({name}) => matchesKeyword(c.req.query('keyword'), name));
  const {total, data} = getRequestedPage(
    c,
    sortRows(c, found, ({id}) => id),
  );
  return c.json({total, data: data.map(({id, name}) => ({id, name}))});
});

tagRoutes.post('/tag-s/tag', async c => {
  const {party} = authenticate(c, MANAGE_TAG_ADD);
  const name = validateTagName(c, (await parseJsonBody<{name?: string}>(c)).name);
  // With 199 tags one more can be added, and with 200 the request fails.
  if (getOwnTags(c).length >= maxTags) throw new ApiError('TAG_COUNT_EXCEED');
  const id = c.var.world.nextId();
  c.var.world.tags.push({id, name, owner: party});
  return c.json(id);
});

tagRoutes.post('/tag-s/tag/:id{\\d+}', async c => {
  authenticate(c, MANAGE_TAG_EDIT);
  const tag = getOwnTags(c).find(({id}) => id === Number(c.req.param('id')));
  if (!tag) throw new ApiError('NOT_EXIST');
  // The name is validated before the assignment, so a rejected one leaves the tag unchanged.
  tag.name = validateTagName(c, (await parseJsonBody<{name?: string}>(c)).name, tag.id);
  return c.json(true);
});

/** Reads tag ids from the body, and throws if the caller does not own all these tags. */
async function readTagIds(c: ServiceContext): Promise<number[]> {
  // The body is a bare array. Ids may be strings, so they are compared and returned as numbers. An
  // empty array passes and changes nothing.
  const ids = await parseJsonBody<(number | string)[]>(c);
  const own = getOwnTags(c).map(({id}) => id);
  if (!Array.isArray(ids) || !ids.every(id => own.includes(Number(id)))) throw new ApiError('PARAM_ERROR');
  return ids.map(Number);
}

tagRoutes.delete('/tag-s/tag/batch', async c => {
  authenticate(c, MANAGE_TAG_DELETE);
  const {world} = c.var;
  const removed = await readTagIds(c);
  world.tags = world.tags.filter(({id}) => !removed.includes(id));
  // Removes the ids from all plants, including those the caller cannot see, so that no plant keeps
  // the id of a deleted tag.
  for (const plant of world.plants) plant.tagIds = plant.tagIds.filter(id => !removed.includes(id));
  return c.json(true);
});

tagRoutes.get('/maintain-s/station/:id{\\d+}/tags', c =>
  c.json(describeTags(c, getVisiblePlant(c, c.req.param('id')))),
);

tagRoutes.post('/maintain-s/station/:id{\\d+}/tags', async c => {
  authenticate(c, GLOBAL_PLANT_TAG);
  const plant = getVisiblePlant(c, c.req.param('id'));
  // The set drops tags that the plant already has before they are counted. A plant with 4 tags
  // that is sent one of these and a new one ends up with 5, which is still allowed.
  const tagIds = [...new Set([...plant.tagIds, ...(await readTagIds(c))])];
  if (tagIds.length > maxTagsPerPlant) throw new ApiError('TAG_COUNT_EXCEED');
  plant.tagIds = tagIds;
  return c.json(true);
});

tagRoutes.delete('/maintain-s/station/:id{\\d+}/tags', async c => {
  authenticate(c, GLOBAL_PLANT_TAG);
  const plant = getVisiblePlant(c, c.req.param('id'));
  const removed = await readTagIds(c);
  // Ids that the plant does not have are simply without effect. The tags themselves remain.
  plant.tagIds = plant.tagIds.filter(id => !removed.includes(id));
  return c.json(true);
});
