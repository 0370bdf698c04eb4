/** Requests for the tags of an organisation, and for the tags of a plant. */
import type {MessageKey} from '@/catalogue';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {type ErrorHandlers, get, post, remove} from '@/foundation/http/client';
import {expectList, expectNumber, expectPage} from '@/foundation/http/expectations';
import {path} from '@/foundation/http/path';
import type {PlantId, PlantTag} from '@/store/records/plantListRecord';

/** The types of objects that can have tags. */
export const TagObjectType = {
  PLANT: {key: 1, title: 'tagKey_140_1_0'},
} as const satisfies Record<string, {key: number; title: MessageKey}>;

type TagId = PlantTag['id'];
type NewTag = {name: string; adaptObjectTypeList?: number[]; description?: string};

const {MAINTAIN, TAG} = ApiConfig.NGINX;

/**
 * Shared by `addTag` and `editTag`, so both send the same three fields. An edit that passes only a
 * name still sends the description '' and the object types [1], so callers must pass each value
 * that they want to keep.
 */
const buildTagBody = ({name, adaptObjectTypeList = [TagObjectType.PLANT.key], description = ''}: NewTag) => ({
  name,
  adaptObjectTypeList,
  description,
});

/**
 * Called without arguments, it asks for plant tags, highest id first, in one page of up to 9999.
 * The sort order travels under the dotted names `order.direction` and `order.property`.
 */
export const getTagListByType = ({
  objectType = TagObjectType.PLANT.key,
  keyword = '',
  page = 1,
  size = 9999,
  direction = 'DESC',
  property = 'id',
  ...handlers
}: ErrorHandlers & {
  objectType?: number;
  keyword?: string;
  page?: number;
  size?: number;
  direction?: 'ASC' | 'DESC';
  property?: string;
} = {}) =>
  get(
    `${TAG}/tag/list`,
    {objectType, keyword, page, size, 'order.direction': direction, 'order.property': property},
    {...handlers, expect: expectPage<PlantTag>},
  );

/** Creates a tag and returns its id. */
export const addTag = (tag: NewTag, handlers?: ErrorHandlers) =>
  post(`${TAG}/tag`, buildTagBody(tag), {...handlers, expect: expectNumber});

/**
 * The id goes only into the path, because `buildTagBody` picks its own fields from the rest.
 */
export const editTag = ({tagId, ...tag}: NewTag & {tagId: TagId}) =>
  post(TAG + path`/tag/${tagId}`, buildTagBody(tag));

/**
 * Passes all ids to a single request. Without ids, the request still goes out, with an empty list.
 */
export const removeTag = ({tagIds = []}: {tagIds?: TagId[]}) => remove(`${TAG}/tag/batch`, tagIds);

type OfPlant = ErrorHandlers & {plantId: PlantId};
type TagsOfPlant = OfPlant & {tagIds?: TagId[]};

/**
 * Reading, adding and removing the tags of a plant share this path and differ in the request
 * function and the ids. It starts with `MAINTAIN`, whereas the requests for the tags themselves
 * use `TAG`.
 */
const getTagsPath = (plantId: PlantId) => MAINTAIN + path`/station/${plantId}/tags`;

export const getPlantTagList = ({plantId, ...handlers}: OfPlant) =>
  get(getTagsPath(plantId), null, {...handlers, expect: expectList<PlantTag>});
/**
 * Takes the ids of existing tags; a new tag first needs its id from `addTag`.
 */
export const addTag2Plant = ({plantId, tagIds = [], ...handlers}: TagsOfPlant) =>
  post(getTagsPath(plantId), tagIds, handlers);
export const removeTag2Plant = ({plantId, tagIds = [], ...handlers}: TagsOfPlant) =>
  remove(getTagsPath(plantId), tagIds, handlers);
