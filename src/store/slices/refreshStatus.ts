/** Whether the data of the open plant is being refreshed. */
import {createSlice, merge} from '@/store/createSlice';

export type RefreshStatusState = {refreshStatus: boolean};

export const refreshStatus = createSlice<RefreshStatusState>({refreshStatus: false}, {refreshStatus: merge});
