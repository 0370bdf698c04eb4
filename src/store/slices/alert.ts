/** The alert rules that the plant list points out. */
import {RESET_ALERT, UPDATE_ALERT} from '@/store/actionTypes';
import {createSlice} from '@/store/createSlice';

export type AlertState = {ruleIdList: (string | number)[]};

const initial: AlertState = {ruleIdList: []};

export const alert = createSlice(initial, ({merge, reset}) => ({
  [UPDATE_ALERT]: merge,
  [RESET_ALERT]: reset,
}));
