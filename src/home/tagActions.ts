/** What screens may ask about the tags of plants. */
import type {GoNext} from '@/common/effects/answer';
import type {Page} from '@/foundation/http/expectations';
import type {PlantId, PlantTag} from '@/store/plantListRecord';

/**
 * Builds plain action objects for plant tags. Calling a creator does nothing until its result is
 * dispatched, and the answer arrives through the `goNextCallback` in the payload.
 */
type TagId = PlantTag['id'];

/**
 * Searches by keyword and not by plant. Only here may the callback be left out.
 */
export const getAllTagList4Plant = (keyword: string, goNextCallback?: GoNext<Page<PlantTag>>) =>
  ({type: 'EFFECT/GET_ALL_TAG_4_PLANT', payload: {keyword, goNextCallback}}) as const;

export const getTagList4Plant = (plantId: PlantId, goNextCallback: GoNext<PlantTag[]>) =>
  ({type: 'EFFECT/GET_TAG_4_PLANT', payload: {plantId, goNextCallback}}) as const;

/**
 * Takes ids, not names: for a new tag, pass on the id that `addTag` answers with.
 */
export const addTag4Plant = (plantId: PlantId, tagIds: TagId[], goNextCallback: GoNext) =>
  ({type: 'EFFECT/ADD_TAG_4_PLANT', payload: {plantId, tagIds, goNextCallback}}) as const;

export const removeTag4Plant = (plantId: PlantId, tagIds: TagId[], goNextCallback: GoNext) =>
  ({type: 'EFFECT/REMOVE_TAG_4_PLANT', payload: {plantId, tagIds, goNextCallback}}) as const;

/** Makes a tag for plants, and answers with its id. */
export const addTag = (name: string, goNextCallback: GoNext<number>) =>
  ({type: 'EFFECT/ADD_TAG', payload: {name, goNextCallback}}) as const;
