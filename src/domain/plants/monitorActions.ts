/** What screens may ask of the plant list, and of the lists that go with it. */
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

/** Runs when the first page of what was asked for has come. */
type Stored = () => void;

/** What the filter does not name stays as it is. */
export const filterPlantList = (filterResult: Partial<PlantFilterResult>, callback?: Stored) =>
  ({type: REQUEST_PLANT_LIST_BY_FILTER, payload: {filterResult, callback}}) as const;

export const pickPlantListStatus = (statusItem: Partial<PlantStatusCount>, callback?: Stored) =>
  ({type: 'EFFECT/PICK_PLANT_LIST_STATUS', payload: {statusItem, callback}}) as const;

export const switchPlantOrder = (option: string, callback?: Stored) =>
  ({type: REQUEST_PLANT_LIST_BY_SORT, payload: {option, callback}}) as const;

/** In place means that all rows come anew and not the first page alone, so that the list can stay where it is. */
export const reloadPlantList = (payload?: {isInPlace: boolean}) =>
  ({type: 'EFFECT/RELOAD_PLANT_LIST', payload}) as const;

export const getMorePlants = () => ({type: 'EFFECT/GET_MORE_PLANTS'}) as const;

/** `following` is how it is now. */
export const modifyPlantFollowStatus = (id: PlantId, following: boolean) =>
  ({type: REQUEST_EDIT_PLANT_FOLLOW_STATUS, payload: {id, following}}) as const;

/** Clears away the plant before, so that its page can be opened then, with the name that is known already. */
export const showPlantDetail = (plantId: PlantId, callBack: () => void, plantName?: string) =>
  ({type: 'EFFECT/PLANT_ID', payload: {plantId, plantName, callBack}}) as const;

/** Shows exactly these value columns in the plant list. */
export const pickPlantParameters = (keys: string[]) =>
  ({type: 'EFFECT/PICK_PLANT_PARAMETERS', payload: {keys}}) as const;

/** Takes all columns, with the chosen ones marked. */
export const savePlantParameters = (parameterList: PlantListParameter[]) =>
  ({type: 'EFFECT/SAVE_PLANT_PARAMETERS', payload: {parameterList}}) as const;
