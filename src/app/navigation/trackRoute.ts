import type {NavigationState, PartialState} from '@react-navigation/native';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {currentRouteNameRef, previousRouteNameRef} from '@/foundation/holders/navigation';

type AnyState = NavigationState | PartialState<NavigationState>;

/** Returns the name of the visible tab if the route contains tabs. */
function getVisibleRouteName(state: AnyState | undefined): string | undefined {
  const route = state?.routes[state.index ?? 0];
  return route?.state ? getVisibleRouteName(route.state) : route?.name;
}

/**
 * Stores the names of the visible route and the previous one, for code outside the screens. Returns the new name, or
 * undefined if the route is still the same.
 */
export function trackRoute(state: AnyState | undefined): string | undefined {
  const name = getVisibleRouteName(state);
  if (!name) return undefined;
  const previous = currentRouteNameRef.current;
  previousRouteNameRef.current = previous;
  currentRouteNameRef.current = name;
  if (previous === 'LoginChooseBusinessPage' && name === 'LoginPage') {
    appEventEmitter.emit('ACTION/BACK', {page: previous});
  }
  return name === previous ? undefined : name;
}
