/** What the root navigator last reported, for code that reacts to the route on screen. */
import type {NavigationState} from '@react-navigation/native';
import {createSlice} from '@/store/createSlice';

export type NavigationSliceState = {currentName: string} & Partial<NavigationState>;

const initial: NavigationSliceState = {currentName: ''};

export const navigation = createSlice(initial, ({merge}) => ({
  NAVIGATION: merge,
  NAVIGATION_NAME: merge,
}));
