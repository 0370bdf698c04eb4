/** The tags of an organisation, and the plants that carry them. */
import type {MessageKey} from '@/catalogue';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {get, post, remove, type ErrorHandlers} from '@/foundation/http/client';
import {listOf, number, pageOf} from '@/foundation/http/expectations';
import {path} from '@/foundation/http/path';
import type {PlantId, PlantTag} from '@/store/records/plantListRecord';

/** What carries tags. */
export const TagObjectType = {
  PLANT: {key: 1, title: 'tagKey_140_1_0'},
} as const satisfies Record<string, {key: number; title: MessageKey}>;

type TagId = PlantTag['id'];
type NewTag = {name: string; adaptObjectTypeList?: number[]; description?: string};

const {MAINTAIN, TAG} = ApiConfig.NGINX;

const bodyOf = ({name, adaptObjectTypeList = [TagObjectType.PLANT.key], description = ''}: NewTag) => ({
  name,
  adaptObjectTypeList,
  description,
});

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
    {...handlers, expect: pageOf<PlantTag>},
  );

/** Answers with the id of the new tag. */
export const addTag = (tag: NewTag, handlers?: ErrorHandlers) =>
  post(`${TAG}/tag`, bodyOf(tag), {...handlers, expect: number});

export const editTag = ({tagId, ...tag}: NewTag & {tagId: TagId}) =>
  post(TAG + path`/tag/${tagId}`, bodyOf(tag));

export const removeTag = ({tagIds = []}: {tagIds?: TagId[]}) => remove(`${TAG}/tag/batch`, tagIds);

type OfPlant = ErrorHandlers & {plantId: PlantId};
type TagsOfPlant = OfPlant & {tagIds?: TagId[]};

const tagsOf = (plantId: PlantId) => MAINTAIN + path`/station/${plantId}/tags`;

export const getPlantTagList = ({plantId, ...handlers}: OfPlant) =>
  get(tagsOf(plantId), null, {...handlers, expect: listOf<PlantTag>});
export const addTag2Plant = ({plantId, tagIds = [], ...handlers}: TagsOfPlant) =>
  post(tagsOf(plantId), tagIds, handlers);
export const removeTag2Plant = ({plantId, tagIds = [], ...handlers}: TagsOfPlant) =>
  remove(tagsOf(plantId), tagIds, handlers);
