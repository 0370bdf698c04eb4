/** Whether the data of the open plant is being refreshed. */
import {createSlice} from '@/store/createSlice';

export type RefreshStatusState = {refreshStatus: boolean};

const initial: RefreshStatusState = {refreshStatus: false};

export const refreshStatus = createSlice(initial, ({merge}) => ({
  refreshStatus: merge,
}));
