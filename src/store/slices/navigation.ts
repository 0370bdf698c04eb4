/** What the root navigator last reported, for code that reacts to the route on screen. */
import type {NavigationState} from '@react-navigation/native';
import {createSlice, merge} from '@/store/createSlice';

export type NavigationSliceState = {currentName: string} & Partial<NavigationState>;

export const navigation = createSlice<NavigationSliceState>(
  {currentName: ''},
  {
    NAVIGATION: merge,
    NAVIGATION_NAME: merge,
  },
);
