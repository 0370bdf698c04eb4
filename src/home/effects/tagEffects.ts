/** The tags of plants: which there are, which a plant has, and new ones. */
import type {FromScreen} from '@/common/effects/answer';
import {operation} from '@/common/effects/operation';
import {
  addTag,
  addTag2Plant,
  getPlantTagList,
  getTagListByType,
  removeTag2Plant,
} from '@/domain/plants/tagService';
import type {Page} from '@/foundation/http/expectations';
import type {Action} from '@/store/action';
import {leading} from '@/store/effects/bindings';
import {withLoading} from '@/store/effects/loading';
import {put} from '@/store/effects/saga';
import {openAccount, whileOpen} from '@/store/effects/whileOpen';
import type {PlantId, PlantTag} from '@/store/plantListRecord';

type TagQuestion = FromScreen<Page<PlantTag>> & {keyword?: string};

export function* getAllTagList4Plant({payload: {keyword, goNextCallback}}: Action<TagQuestion>) {
  const {status, data} = yield* withLoading(true, () =>
    whileOpen(openAccount, () => getTagListByType({keyword})),
  );
  if (status) yield* saveTagOptions(data.data);
  goNextCallback?.(status === true, data);
}

/** The filter of the plant list offers them, and so does the page that gives a plant a further one. */
export const saveTagOptions = (tags: PlantTag[]) =>
  put({
    type: 'savePlantTagList',
    // Nobody could choose one without a name.
    payload: tags.filter(({name}) => name).map(({id, name}) => ({title: String(name), key: id})),
  });

type TagsOfPlant = {plantId: PlantId; tagIds: PlantTag['id'][]};
type NewTag = {name: string; adaptObjectTypeList?: number[]; description?: string};

export const getTagList4Plant = operation(({plantId}: {plantId: PlantId}) => getPlantTagList({plantId}));
export const addTag4Plant = operation(({plantId, tagIds}: TagsOfPlant) => addTag2Plant({plantId, tagIds}));
export const removeTag4Plant = operation(({plantId, tagIds}: TagsOfPlant) =>
  removeTag2Plant({plantId, tagIds}),
);
export const addTag4System = operation(({name, adaptObjectTypeList, description}: NewTag) =>
  addTag({name, adaptObjectTypeList, description}),
);

export const tagEffects = {
  'EFFECT/GET_ALL_TAG_4_PLANT': getAllTagList4Plant,
  'EFFECT/GET_TAG_4_PLANT': getTagList4Plant,
  'EFFECT/ADD_TAG_4_PLANT': addTag4Plant,
  'EFFECT/REMOVE_TAG_4_PLANT': removeTag4Plant,
  // Made twice, the second one would be refused because of its name.
  'EFFECT/ADD_TAG': leading(addTag4System),
};
