import {createSlice} from '@/store/createSlice';

export type RefreshStatusState = {refreshStatus: boolean};

const initial: RefreshStatusState = {refreshStatus: false};

/** Whether the data of the open plant is being reloaded. No screen reads this yet. */
export const refreshStatus = createSlice(initial, ({merge}) => ({
  refreshStatus: merge,
}));
