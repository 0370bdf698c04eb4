import {RESET_ALERT, UPDATE_ALERT} from '@/store/actionTypes';
import {createSlice} from '@/store/createSlice';

export type AlertState = {ruleIdList: (string | number)[]};

const initial: AlertState = {ruleIdList: []};

/** The alert rules whose alerts only the manufacturer of a device can resolve. No screen shows them yet. */
export const alert = createSlice(initial, ({merge, reset}) => ({
  [UPDATE_ALERT]: merge,
  [RESET_ALERT]: reset,
}));
