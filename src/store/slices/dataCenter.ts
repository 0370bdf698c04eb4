import {
  getDefaultDataCenterKey,
  getDefaultDataCenterSupportList,
  type UserArea,
} from '@/foundation/storage/dataCenter';
import {UPDATE_DATA_CENTER} from '@/store/actionTypes';
import {createSlice} from '@/store/createSlice';

export type DataCenterState = {
  key: string;
  userArea: Partial<UserArea> | null;
  supportKeyList: readonly string[];
};

const initial: DataCenterState = {
  key: getDefaultDataCenterKey(),
  userArea: null,
  supportKeyList: getDefaultDataCenterSupportList(),
};

/** The data centre that receives all requests, and the area that the user has selected. */
export const dataCenter = createSlice(initial, ({merge}) => ({[UPDATE_DATA_CENTER]: merge}));
