/**
 * The whole token of the signed-in user, as far as start-up and sign-out write it. Some sign-ins do
 * not, so it cannot tell whether somebody is signed in: ask the stored token for that.
 */
import {UPDATE_AUTH} from '@/store/actionTypes';
import {createSlice} from '@/store/createSlice';

export type AuthModuleState = {accessToken: string | null};

const initial: AuthModuleState = {accessToken: null};

export const authModule = createSlice(initial, ({merge}) => ({
  [UPDATE_AUTH]: merge,
}));
