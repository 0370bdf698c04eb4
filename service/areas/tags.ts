import {PermissionType} from '@/foundation/enums/permission';
import {visiblePlant} from '../plantAccess';
import {Refusal} from '../refusal';
import {bodyOf, inOrder, matches, pageOf, routes, signedIn, type ServiceContext} from '../routes';
import {sameParty} from '../world/people';
import {describeTags} from './plantList';

/** Tags, and their assignment to plants. */
export const tagRoutes = routes();

const maxTags = 200;
const maxTagsPerPlant = 5;

const {MANAGE_TAG_LIST, MANAGE_TAG_ADD, MANAGE_TAG_EDIT, MANAGE_TAG_DELETE, GLOBAL_PLANT_TAG} =
  PermissionType;

/** Returns the tags of the caller's organisation, or in the personal view those of the account. */
const getOwnTags = (c: ServiceContext) => {
  const {party} = signedIn(c);
  return c.var.world.tags.filter(({owner}) => sameParty(owner, party));
};

function validateTagName(c: ServiceContext, given: unknown, ownId?: number): string {
  const name = String(given ?? '').trim();
  if (!name || name.length > 50) throw new Refusal('PARAM_ERROR');
  if (getOwnTags(c).some(one => one.name === name && one.id !== ownId))
    throw new Refusal('TAG_NAME_DUPLICATE');
  return name;
}

tagRoutes.get('/tag-s/tag/list', c => {
  signedIn(c, MANAGE_TAG_LIST);
  const found = getOwnTags(c).filter(({name}) => matches(c.req.query('keyword'), name));
  const {total, data} = pageOf(
    c,
    inOrder(c, found, ({id}) => id),
  );
  return c.json({total, data: data.map(({id, name}) => ({id, name}))});
});

tagRoutes.post('/tag-s/tag', async c => {
  const {party} = signedIn(c, MANAGE_TAG_ADD);
  const name = validateTagName(c, (await bodyOf<{name?: string}>(c)).name);
  if (getOwnTags(c).length >= maxTags) throw new Refusal('TAG_COUNT_EXCEED');
  const id = c.var.world.nextId();
  c.var.world.tags.push({id, name, owner: party});
  return c.json(id);
});

tagRoutes.post('/tag-s/tag/:id{\\d+}', async c => {
  signedIn(c, MANAGE_TAG_EDIT);
  const tag = getOwnTags(c).find(({id}) => id === Number(c.req.param('id')));
  if (!tag) throw new Refusal('NOT_EXIST');
  tag.name = validateTagName(c, (await bodyOf<{name?: string}>(c)).name, tag.id);
  return c.json(true);
});

/** Reads tag ids from the body, and throws if the caller does not own all these tags. */
async function readTagIds(c: ServiceContext): Promise<number[]> {
  const ids = await bodyOf<(number | string)[]>(c);
  const own = getOwnTags(c).map(({id}) => id);
  if (!Array.isArray(ids) || !ids.every(id => own.includes(Number(id)))) throw new Refusal('PARAM_ERROR');
  return ids.map(Number);
}

tagRoutes.delete('/tag-s/tag/batch', async c => {
  signedIn(c, MANAGE_TAG_DELETE);
  const {world} = c.var;
  const removed = await readTagIds(c);
  world.tags = world.tags.filter(({id}) => !removed.includes(id));
  for (const plant of world.plants) plant.tagIds = plant.tagIds.filter(id => !removed.includes(id));
  return c.json(true);
});

tagRoutes.get('/maintain-s/station/:id{\\d+}/tags', c =>
  c.json(describeTags(c, visiblePlant(c, c.req.param('id')))),
);

tagRoutes.post('/maintain-s/station/:id{\\d+}/tags', async c => {
  signedIn(c, GLOBAL_PLANT_TAG);
  const plant = visiblePlant(c, c.req.param('id'));
  const tagIds = [...new Set([...plant.tagIds, ...(await readTagIds(c))])];
  if (tagIds.length > maxTagsPerPlant) throw new Refusal('TAG_COUNT_EXCEED');
  plant.tagIds = tagIds;
  return c.json(true);
});

tagRoutes.delete('/maintain-s/station/:id{\\d+}/tags', async c => {
  signedIn(c, GLOBAL_PLANT_TAG);
  const plant = visiblePlant(c, c.req.param('id'));
  const removed = await readTagIds(c);
  plant.tagIds = plant.tagIds.filter(id => !removed.includes(id));
  return c.json(true);
});
