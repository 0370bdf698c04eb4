/** Effect handlers for the tags of plants: loading, creating, adding and removing them. */
import {makeIdempotent} from '@/common/effects/makeIdempotent';
import {getData, type WithCallback} from '@/common/effects/results';
import {
  addTag,
  addTag2Plant,
  getPlantTagList,
  getTagListByType,
  removeTag2Plant,
} from '@/domain/plants/tagService';
import {PermissionType} from '@/foundation/enums';
import type {Page} from '@/foundation/http/expectations';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import {getWholeToken} from '@/foundation/storage/tokens';
import {checkIsHasInnerPermission4B} from '@/rights/permissions';
import type {Action} from '@/store/action';
import {REQUEST_PLANT_ALL_TAG_LIST} from '@/store/actionTypes';
import {inParallel, oneAtATime} from '@/store/effects/bindings';
import {call, put, type SagaGenerator, select} from '@/store/effects/saga';
import {withLoadingOverlay} from '@/store/effects/withLoadingOverlay';
import type {PlantId, PlantTag} from '@/store/records/plantListRecord';

type TagListRequest = WithCallback<Page<PlantTag>> & {keyword?: string};

export function* getAllTagList4Plant({payload: {keyword, goNextCallback}}: Action<TagListRequest>) {
  const {status, data} = yield* withLoadingOverlay(true, () => call(getTagListByType, {keyword}));
  if (status) yield* saveTagOptions(data.data);
  goNextCallback?.(status === true, data);
}

export function* getAllPlantTags() {
  const {status, data} = yield* call(getTagListByType, withoutErrorMessages);
  if (status) yield* saveTagOptions(data.data);
}

/** Saves the tags that users can select in the filter of the plant list, and when they add a tag to a plant. */
const saveTagOptions = (tags: PlantTag[]) =>
  put({
    type: 'savePlantTagList',
    // A tag without a name would be an empty option.
    payload: tags.filter(({name}) => name).map(({id, name}) => ({title: String(name), key: id})),
  });

/** Reloads the selectable tags, if the account may list tags. Does not wait for the response. */
export function* reloadTagOptions(): SagaGenerator<void> {
  const {codeList} = yield* select(state => state.permissionInfo);
  if (checkIsHasInnerPermission4B(PermissionType.MANAGE_TAG_LIST, codeList)) {
    yield* put({type: REQUEST_PLANT_ALL_TAG_LIST});
  }
}

/** The latest tag request of each plant, by plant id. Responses to earlier requests are ignored. */
const latestRequests = new Map<string, object>();

/**
 * Loads the tags of a plant, and shows them in its row of the plant list. If the request fails, `fallback` is used
 * instead.
 */
function* loadTags(plantId: PlantId, fallback?: PlantTag[]): SagaGenerator<PlantTag[] | undefined> {
  const request = {};
  latestRequests.set(String(plantId), request);
  const {status, data} = yield* call(getPlantTagList, {plantId});
  const tags = status ? data : fallback;
  if (!tags || latestRequests.get(String(plantId)) !== request) return undefined;
  yield* put({type: 'savePlantListTags', payload: {id: plantId, tags}});
  return tags;
}

type PlantTagAction<More = unknown> = Action<{plantId: PlantId} & More & WithCallback<PlantTag[]>>;

export function* getTagList4Plant({payload: {plantId, goNextCallback}}: PlantTagAction) {
  const tags = yield* withLoadingOverlay(true, () => loadTags(plantId));
  goNextCallback?.(tags !== undefined, tags);
}

type TagChange = {
  tagIds: PlantTag['id'][];
  /** The tags that the plant has after the change. Used if the change succeeds, but the tags cannot be reloaded. */
  remainingTags?: PlantTag[];
};

/**
 * Creates a function that adds tags to a plant or removes them. If no response arrives, it checks the tags of the
 * plant.
 */
const createTagChange = (send: typeof addTag2Plant, {isAdding}: {isAdding: boolean}) =>
  makeIdempotent(
    (change: {plantId: PlantId; tagIds: PlantTag['id'][]}, handlers) => send({...change, ...handlers}),
    function* ({plantId, tagIds}) {
      const tags = getData(yield* call(getPlantTagList, {plantId, ...withoutErrorMessages}));
      const currentIds = tags?.map(({id}) => String(id));
      return currentIds && tagIds.every(id => currentIds.includes(String(id)) === isAdding);
    },
  );
const addTags = createTagChange(addTag2Plant, {isAdding: true});
const removeTags = createTagChange(removeTag2Plant, {isAdding: false});

/**
 * Adds or removes tags, and then reloads the tags of the plant. `isUncertain` is true if there was no response, and
 * the service may still have saved the change. The tags are not reloaded then, because `makeIdempotent` has already
 * requested them.
 */
function* changeTags(
  change: typeof addTags,
  {plantId, tagIds, remainingTags}: {plantId: PlantId} & TagChange,
) {
  const outcome = yield* change({plantId, tagIds});
  const isUncertain = !outcome.status && outcome.mayHaveSucceeded;
  const tags = isUncertain ? undefined : yield* loadTags(plantId, outcome.status ? remainingTags : undefined);
  return {isDone: outcome.status, isUncertain, tags};
}

const createTagChangeHandler = (change: typeof addTags) =>
  function* ({payload: {goNextCallback, ...tagChange}}: PlantTagAction<TagChange>): SagaGenerator<void> {
    const {isDone, tags} = yield* withLoadingOverlay(true, () => changeTags(change, tagChange));
    yield* reloadTagOptions();
    goNextCallback?.(isDone, tags);
  };

export const addTag4Plant = createTagChangeHandler(addTags);
export const removeTag4Plant = createTagChangeHandler(removeTags);

type NewTag = {
  name: string;
  adaptObjectTypeList?: number[];
  description?: string;
  /** The plant that gets the new tag, even if the user closes the page before the tag is created. */
  plantId?: PlantId;
};

/** Creates a tag and returns its id. If no response arrives, the tag is looked up by its name, which is unique. */
const createTag = makeIdempotent(addTag, function* ({name}) {
  const tags = getData(yield* call(getTagListByType, {keyword: name, ...withoutErrorMessages}));
  const found = tags?.data.find(tag => tag.name === name);
  return found && Number(found.id);
});

/**
 * The ids of new tags that may be missing on their plant, because no response arrived when they were added to it. A
 * retry has to use the existing tag, since the service refuses a second one with the same name. The keys consist of
 * the token, the plant and the name.
 */
const unassignedTagIds = new Map<string, number>();

/**
 * Creates a tag, adds it to the plant if there is one, and returns its id. Returns undefined if one of the requests
 * fails.
 */
function* createAssignedTag({plantId, ...tag}: NewTag): SagaGenerator<number | undefined> {
  const key = JSON.stringify([yield* call(getWholeToken), plantId, tag.name]);
  const id = unassignedTagIds.get(key) ?? getData(yield* createTag(tag));
  if (id === undefined || plantId === undefined) return id;

  unassignedTagIds.set(key, id);
  const {isDone, isUncertain} = yield* changeTags(addTags, {plantId, tagIds: [id]});
  if (!isUncertain) unassignedTagIds.delete(key);
  return isDone ? id : undefined;
}

export function* addTag4System({
  payload: {goNextCallback, ...tag},
}: Action<NewTag & WithCallback<number>>): SagaGenerator<void> {
  const id = yield* withLoadingOverlay(true, () => createAssignedTag(tag));
  // Reload the tags even after a failure, because the service may have created the tag nevertheless.
  yield* reloadTagOptions();
  goNextCallback?.(id !== undefined, id);
}

export const tagEffects = {
  'EFFECT/GET_ALL_TAG_4_PLANT': getAllTagList4Plant,
  [REQUEST_PLANT_ALL_TAG_LIST]: getAllPlantTags,
  'EFFECT/GET_TAG_4_PLANT': getTagList4Plant,
  'EFFECT/ADD_TAG_4_PLANT': inParallel(addTag4Plant),
  'EFFECT/REMOVE_TAG_4_PLANT': inParallel(removeTag4Plant),
  // One at a time for each name, since the service refuses a second tag with the same name.
  'EFFECT/ADD_TAG': oneAtATime(addTag4System, ({name}) => name),
};
