/** How a picker hands its choice to the screen that opened it, and how that screen takes it. */
import {CommonActions, type NavigationState, type PartialState} from '@react-navigation/native';
import {useEffect, useEffectEvent} from 'react';
import {previousRouteNameRef} from '@/foundation/holders/navigation';
import type {PhonePrefixBean} from '@/foundation/location/phonePrefix';
import {getRootStateByRoot, returnTo} from '@/foundation/platform/navigation';
import type {Navigation} from './rootStack';

/** What a choice is for. The opener passes one as `type`, and the picker sends it back with the choice. */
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

/** The plant form names its fields instead of a `PostType`. */
export type PostBack<Choice = unknown> = {type: PostTypeValue | string; curParams: Choice};

export type PhonePrefixPost = {pageName: 'PhoneAreaCodeListPage'; phonePrefix: PhonePrefixBean};

/** What most pickers are opened with: the purpose, the present value and the title. */
export type PickerParams<Value> = {type: PostTypeValue | string; curParams?: Value; name?: string};

type PickerNavigation = Pick<Navigation, 'isFocused' | 'navigate'>;
type Route = (NavigationState | PartialState<NavigationState>)['routes'][number];

/**
 * Closes the picker and gives the screen that opened it the parameter `post`. Without such a screen the picker
 * stays open.
 */
export function postBack(navigation: PickerNavigation, post: object): void {
  // A second tap while the picker closes would go back one screen too far.
  if (!navigation.isFocused()) return;
  // The screen's own `getState` leaves out the tabs of a tab set in which nobody has moved yet.
  const state = getRootStateByRoot();
  const below = state?.routes[state.index - 1];
  const opener = below ? shownRouteName(below) : previousRouteNameRef.current;
  if (opener) returnTo(navigation, opener, {post});
}

/**
 * Gives it to the screen below while the picker stays open. A choice that grows step by step is safe then, by
 * whichever way the user leaves.
 */
export function postBelow(
  navigation: Pick<Navigation, 'dispatch'>,
  picker: {key: string},
  post: PostBack,
): void {
  const routes = getRootStateByRoot()?.routes ?? [];
  const below = routes[routes.findIndex(({key}) => key === picker.key) - 1];
  if (below) navigation.dispatch({...CommonActions.setParams({post}), source: below.key});
}

/** Inside a tab set the opener is the tab that is shown. */
function shownRouteName({name, state}: Route): string {
  const shown = state?.routes[state.index ?? 0];
  return shown ? shownRouteName(shown) : name;
}

/**
 * Runs the handler once for each post, also when the same choice is made again. What a page hands to one that did
 * not open it, such as a tab of the home screen, arrives as `payload`.
 */
export function usePostBack<Post extends object>(
  {params}: {params?: {post?: Post; payload?: Post}},
  handler: (post: Post) => void,
): void {
  const {post, payload} = params ?? {};
  const receive = useEffectEvent(handler);
  useEffect(() => {
    if (post) receive(post);
  }, [post]);
  useEffect(() => {
    if (payload) receive(payload);
  }, [payload]);
}
