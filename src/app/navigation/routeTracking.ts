/** Keeps the names of the route on screen and of the one before it, for code outside the screens. */
import type {NavigationState, PartialState} from '@react-navigation/native';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {currentRouteNameRef, previousRouteNameRef} from '@/foundation/holders/navigation';

type AnyState = NavigationState | PartialState<NavigationState>;

/** The name of the route that the user sees: inside a tab set it is the tab's. */
function focusedRouteName(state: AnyState | undefined): string | undefined {
  const route = state?.routes[state.index ?? 0];
  return route?.state ? focusedRouteName(route.state) : route?.name;
}

/** Returns the new name when the user has come to another route, and nothing otherwise. */
export function trackRoute(state: AnyState | undefined): string | undefined {
  const name = focusedRouteName(state);
  if (!name) return undefined;
  const previous = currentRouteNameRef.current;
  previousRouteNameRef.current = previous;
  currentRouteNameRef.current = name;
  if (previous === 'LoginChooseBusinessPage' && name === 'LoginPage') {
    appEventEmitter.emit('ACTION/BACK', {page: previous});
  }
  return name === previous ? undefined : name;
}
