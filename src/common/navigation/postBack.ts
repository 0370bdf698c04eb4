/** Passes the selection in a picker screen to the screen that opened the picker. */
import {CommonActions, type NavigationState, type PartialState} from '@react-navigation/native';
import {useEffect, useEffectEvent} from 'react';
import {previousRouteNameRef} from '@/foundation/holders/navigation';
import type {PhonePrefixBean} from '@/foundation/location/phonePrefix';
import {getRootStateByRoot, openOrReturnTo} from '@/foundation/platform/navigation';
import type {Navigation} from './rootStack';

/**
 * Identifies the value that the user selects. A screen passes a `type` to the picker, which returns it with the
 * selection.
 */
export const PostType = {
  MODIFY_BUSINESS_TYPE: 1,
  MODIFY_BUSINESS_CATEGORY: 2,
  MODIFY_BUSINESS_NAME_LIST: 3,
  MODIFY_BUSINESS_AREA: 4,
  MODIFY_PHONE_AREA_CODE: 5,
  ADD_TAG_4_PLANT: 6,
  MODIFY_REGION: 7,
  MODIFY_PLANT_COUNT_STATUS: 8,
  SEARCH_ADDRESS: 9,
  PICK_DEVICE_TYPE: 10,
  PICK_MAP_LOCATION: 11,
  MODIFY_MESSAGE_FREQUENCY: 12,
  MODIFY_MESSAGE_RECIPIENT: 13,
  SELECT_MEMBER_4_RECIPIENT: 14,
  MODIFY_PLANT_ATTENTION: 15,
  ADD_ROLE_4_USER: 16,
  ADD_ROLE_4_BUSINESS: 17,
  EDIT_ROLE_4_USER: 18,
  EDIT_ROLE_4_BUSINESS: 19,
  MODIFY_PERSONAL_COUNTRY: 20,
} as const;

export type PostTypeValue = (typeof PostType)[keyof typeof PostType];

/** The result of a picker. For the plant form, `type` is the name of a form field instead of a `PostType`. */
export type PostBack<Selection = unknown> = {type: PostTypeValue | string; curParams: Selection};

export type PhonePrefixPost = {pageName: 'PhoneAreaCodeListPage'; phonePrefix: PhonePrefixBean};

/**
 * The parameters of most pickers. `type` identifies the field, `curParams` is its current value, and `name` is the
 * title of the page.
 */
export type PickerParams<Value> = {type: PostTypeValue | string; curParams?: Value; name?: string};

type PickerNavigation = Pick<Navigation, 'isFocused' | 'navigate'>;
type Route = (NavigationState | PartialState<NavigationState>)['routes'][number];

/**
 * Closes the picker, and passes the selection to the screen that opened it, as the parameter `post`. If that screen
 * cannot be found, the picker stays open.
 */
export function postBack(navigation: PickerNavigation, post: object): void {
  // A second tap while the picker is closing would also close the screen below it.
  if (!navigation.isFocused()) return;
  // `navigation.getState` lacks the tabs of a tab navigator until the user has switched tabs.
  const state = getRootStateByRoot();
  const below = state?.routes[state.index - 1];
  const opener = below ? getActiveRouteName(below) : previousRouteNameRef.current;
  if (opener) openOrReturnTo(navigation, opener, {post});
}

/**
 * Passes the selection to the screen below the picker, without closing the picker. A picker with multiple selection
 * calls this after each change, so that the selection is saved however the user leaves the picker.
 */
export function postBackWithoutClosing(
  navigation: Pick<Navigation, 'dispatch'>,
  picker: {key: string},
  post: PostBack,
): void {
  const routes = getRootStateByRoot()?.routes ?? [];
  const below = routes[routes.findIndex(({key}) => key === picker.key) - 1];
  if (below) navigation.dispatch({...CommonActions.setParams({post}), source: below.key});
}

/** Returns the name of the active tab if the route is a tab navigator. */
function getActiveRouteName({name, state}: Route): string {
  const active = state?.routes[state.index ?? 0];
  return active ? getActiveRouteName(active) : name;
}

/**
 * Calls the handler for each selection in a picker, even if the user selects the same value again. Also calls it for
 * the parameter `payload`, with which other screens pass data to this one.
 */
export function usePostBack<Post extends object>(
  {params}: {params?: {post?: Post; payload?: Post}},
  handler: (post: Post) => void,
): void {
  const {post, payload} = params ?? {};
  const handlePost = useEffectEvent(handler);
  useEffect(() => {
    if (post) handlePost(post);
  }, [post]);
  useEffect(() => {
    if (payload) handlePost(payload);
  }, [payload]);
}
