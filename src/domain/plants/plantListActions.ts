/** Actions of the plant list in the "Monitor" tab. */
import {
  REQUEST_EDIT_PLANT_FOLLOW_STATUS,
  REQUEST_PLANT_LIST_BY_FILTER,
  REQUEST_PLANT_LIST_BY_SORT,
} from '@/store/actionTypes';
import type {
  PlantFilterResult,
  PlantListParameter,
  PlantStatusCount,
} from '@/store/records/plantListDefaults';
import type {PlantId} from '@/store/records/plantListRecord';

/** Called after the first page of the new list has been stored. */
type OnStored = () => void;

/** Changes the filter. Fields that are missing in `filterResult` keep their value. */
export const filterPlantList = (filterResult: Partial<PlantFilterResult>, callback?: OnStored) =>
  ({type: REQUEST_PLANT_LIST_BY_FILTER, payload: {filterResult, callback}}) as const;

export const pickPlantListStatus = (statusItem: Partial<PlantStatusCount>, callback?: OnStored) =>
  ({type: 'EFFECT/PICK_PLANT_LIST_STATUS', payload: {statusItem, callback}}) as const;

export const switchPlantOrder = (option: string, callback?: OnStored) =>
  ({type: REQUEST_PLANT_LIST_BY_SORT, payload: {option, callback}}) as const;

/**
 * Reloads the first page or, with `isInPlace`, all pages loaded so far, so that the list keeps its scroll position.
 */
export const reloadPlantList = (payload?: {isInPlace: boolean}) =>
  ({type: 'EFFECT/RELOAD_PLANT_LIST', payload}) as const;

export const getMorePlants = () => ({type: 'EFFECT/GET_MORE_PLANTS'}) as const;

/** `following` is the value before the change. */
export const modifyPlantFollowStatus = (id: PlantId, following: boolean) =>
  ({type: REQUEST_EDIT_PLANT_FOLLOW_STATUS, payload: {id, following}}) as const;

/**
 * Replaces the previous plant in the store by the new one, of which only the name may be known yet. Then calls
 * `callBack`, which opens the plant's page.
 */
export const showPlantDetail = (plantId: PlantId, callBack: () => void, plantName?: string) =>
  ({type: 'EFFECT/PLANT_ID', payload: {plantId, plantName, callBack}}) as const;

/** Shows the columns with these keys in the plant list. */
export const pickPlantParameters = (keys: string[]) =>
  ({type: 'EFFECT/PICK_PLANT_PARAMETERS', payload: {keys}}) as const;

/** Accepts all columns of the plant list. `isSelected` marks those to show. */
export const savePlantParameters = (parameterList: PlantListParameter[]) =>
  ({type: 'EFFECT/SAVE_PLANT_PARAMETERS', payload: {parameterList}}) as const;
