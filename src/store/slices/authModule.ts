import {UPDATE_AUTH} from '@/store/actionTypes';
import {createSlice} from '@/store/createSlice';

export type AuthModuleState = {accessToken: string | null};

const initial: AuthModuleState = {accessToken: null};

/**
 * The token of the session, as sent in the Authorization header. Signing in to an account without an organisation does
 * not update it, so call `getWholeToken` to find out whether a user is signed in.
 */
export const authModule = createSlice(initial, ({merge}) => ({
  [UPDATE_AUTH]: merge,
}));
