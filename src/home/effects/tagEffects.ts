/** The tags of plants: which there are, which a plant has, and new ones. */
import {dataOf, type FromScreen} from '@/common/effects/answer';
import {sendingOnce} from '@/common/effects/sendingOnce';
import {
  addTag,
  addTag2Plant,
  getPlantTagList,
  getTagListByType,
  removeTag2Plant,
} from '@/domain/plants/tagService';
import {PermissionType} from '@/foundation/enums';
import type {Page} from '@/foundation/http/expectations';
import {silently} from '@/foundation/http/silently';
import {getWholeToken} from '@/foundation/storage/tokens';
import {checkIsHasInnerPermission4B} from '@/rights/permissions';
import type {Action} from '@/store/action';
import {REQUEST_PLANT_ALL_TAG_LIST} from '@/store/actionTypes';
import {every, saving} from '@/store/effects/bindings';
import {withLoading} from '@/store/effects/loading';
import {call, put, select, type SagaGenerator} from '@/store/effects/saga';
import type {PlantId, PlantTag} from '@/store/records/plantListRecord';

type TagQuestion = FromScreen<Page<PlantTag>> & {keyword?: string};

export function* getAllTagList4Plant({payload: {keyword, goNextCallback}}: Action<TagQuestion>) {
  const {status, data} = yield* withLoading(true, () => call(getTagListByType, {keyword}));
  if (status) yield* saveTagOptions(data.data);
  goNextCallback?.(status === true, data);
}

export function* getAllPlantTags() {
  const {status, data} = yield* call(getTagListByType, silently);
  if (status) yield* saveTagOptions(data.data);
}

/** The filter of the plant list offers them, and so does the page that gives a plant a further one. */
const saveTagOptions = (tags: PlantTag[]) =>
  put({
    type: 'savePlantTagList',
    // Nobody could choose one without a name.
    payload: tags.filter(({name}) => name).map(({id, name}) => ({title: String(name), key: id})),
  });

/** Asks for them where the account may see them. They come when they come. */
export function* renewTagOptions(): SagaGenerator<void> {
  const {codeList} = yield* select(state => state.permissionInfo);
  if (checkIsHasInnerPermission4B(PermissionType.MANAGE_TAG_LIST, codeList)) {
    yield* put({type: REQUEST_PLANT_ALL_TAG_LIST});
  }
}

/** About the tags of each plant. An older question may be answered after a newer one. */
const latestQuestions = new Map<string, object>();

/** What the plant has now. Its row in the list shows it as well, whoever has asked. */
function* loadTags(plantId: PlantId, otherwise?: PlantTag[]): SagaGenerator<PlantTag[] | undefined> {
  const question = {};
  latestQuestions.set(String(plantId), question);
  const {status, data} = yield* call(getPlantTagList, {plantId});
  const tags = status ? data : otherwise;
  if (!tags || latestQuestions.get(String(plantId)) !== question) return undefined;
  yield* put({type: 'savePlantListTags', payload: {id: plantId, tags}});
  return tags;
}

type OfPlant<More = unknown> = Action<{plantId: PlantId} & More & FromScreen<PlantTag[]>>;

export function* getTagList4Plant({payload: {plantId, goNextCallback}}: OfPlant) {
  const tags = yield* withLoading(true, () => loadTags(plantId));
  goNextCallback?.(tags !== undefined, tags);
}

type TagChange = {
  tagIds: PlantTag['id'][];
  /** What the plant has afterwards. Counts when the service takes the change and then does not say it. */
  left?: PlantTag[];
};

const sending = (change: typeof addTag2Plant, {isPutOn}: {isPutOn: boolean}) =>
  sendingOnce(
    (order: {plantId: PlantId; tagIds: PlantTag['id'][]}, handlers) => change({...order, ...handlers}),
    function* ({plantId, tagIds}) {
      const tags = dataOf(yield* call(getPlantTagList, {plantId, ...silently}));
      const present = tags?.map(({id}) => String(id));
      return present && tagIds.every(id => present.includes(String(id)) === isPutOn);
    },
  );
const putOn = sending(addTag2Plant, {isPutOn: true});
const takeOff = sending(removeTag2Plant, {isPutOn: false});

/** What came of it, and the tags that the plant has then. Without an answer they have been asked for in vain already. */
function* changeTags(change: typeof putOn, {plantId, tagIds, left}: {plantId: PlantId} & TagChange) {
  const outcome = yield* change({plantId, tagIds});
  const isUncertain = !outcome.status && outcome.mayBeDone;
  const tags = isUncertain ? undefined : yield* loadTags(plantId, outcome.status ? left : undefined);
  return {isDone: outcome.status, isUncertain, tags};
}

const changingTags = (change: typeof putOn) =>
  function* ({payload: {goNextCallback, ...question}}: OfPlant<TagChange>): SagaGenerator<void> {
    const {isDone, tags} = yield* withLoading(true, () => changeTags(change, question));
    yield* renewTagOptions();
    goNextCallback?.(isDone, tags);
  };

export const addTag4Plant = changingTags(putOn);
export const removeTag4Plant = changingTags(takeOff);

type NewTag = {
  name: string;
  adaptObjectTypeList?: number[];
  description?: string;
  /** Gets the tag, also when nobody waits for it any more. */
  plantId?: PlantId;
};

/** Answers the id of the tag. No two have the same name. */
const createTag = sendingOnce(addTag, function* ({name}) {
  const tags = dataOf(yield* call(getTagListByType, {keyword: name, ...silently}));
  const found = tags?.data.find(tag => tag.name === name);
  return found && Number(found.id);
});

/**
 * New tags that may not be on their plants yet because an answer was lost, each by the sign-in, the plant and its name.
 * Whoever tries again would hear that they exist.
 */
const onTheirWay = new Map<string, number>();

export function* addTag4System({
  payload: {goNextCallback, plantId, ...tag},
}: Action<NewTag & FromScreen<number>>): SagaGenerator<void> {
  const [isDone, id] = yield* withLoading(true, function* (): SagaGenerator<[boolean, number?]> {
    const way = JSON.stringify([yield* call(getWholeToken), plantId, tag.name]);
    const earlier = onTheirWay.get(way);
    const made = earlier === undefined ? yield* createTag(tag) : {status: true as const, data: earlier};
    if (!made.status) return [false];
    if (made.data === undefined || plantId === undefined) return [true, made.data];
    onTheirWay.set(way, made.data);
    const {isDone: isPutOn, isUncertain} = yield* changeTags(putOn, {plantId, tagIds: [made.data]});
    if (!isUncertain) onTheirWay.delete(way);
    return isPutOn ? [true, made.data] : [false];
  });
  // Also after a failure: the tag may exist by now.
  yield* renewTagOptions();
  goNextCallback?.(isDone, id);
}

export const tagEffects = {
  'EFFECT/GET_ALL_TAG_4_PLANT': getAllTagList4Plant,
  [REQUEST_PLANT_ALL_TAG_LIST]: getAllPlantTags,
  'EFFECT/GET_TAG_4_PLANT': getTagList4Plant,
  'EFFECT/ADD_TAG_4_PLANT': every(addTag4Plant),
  'EFFECT/REMOVE_TAG_4_PLANT': every(removeTag4Plant),
  // Made twice, the second one would be refused because of its name.
  'EFFECT/ADD_TAG': saving(addTag4System, ({name}) => name),
};
