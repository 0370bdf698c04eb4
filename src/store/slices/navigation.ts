import type {NavigationState} from '@react-navigation/native';
import {createSlice} from '@/store/createSlice';

export type NavigationSliceState = {currentName: string} & Partial<NavigationState>;

const initial: NavigationSliceState = {currentName: ''};

/** The state of the root navigator, for code that depends on the current screen. */
export const navigation = createSlice(initial, ({merge}) => ({
  NAVIGATION: merge,
  NAVIGATION_NAME: merge,
}));
