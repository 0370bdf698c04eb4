/** Moves between screens, also for code that is no screen itself. Before the navigator is ready nothing happens. */
import {CommonActions, type NavigationAction, type NavigationState} from '@react-navigation/native';
import {isNavigationReadyRef, navigationRef} from '@/foundation/holders/navigation';

type Params = object | undefined;

/** As much of a navigation object as it takes, whatever screens it knows. */
type Navigator = {
  navigate(name: string, params?: object, options?: {merge?: boolean; pop?: boolean}): void;
};

export const isNavigationInitialized = (): boolean =>
  isNavigationReadyRef.current === true && navigationRef.current != null;

/**
 * Goes back to the screen of that name and gives it the parameters, added to its own with `merge`.
 * A screen that is not open yet is put on top.
 */
export function navigateByMerge(
  navigation: Navigator | null | undefined,
  name: string,
  params?: Params,
  merge = true,
): void {
  // An empty record would make a screen act again on what it was once opened with.
  const given = params && Object.keys(params).length > 0 ? params : undefined;
  navigation?.navigate(name, given, {merge, pop: true});
}

export function navigateByRoot(name: string, params?: Params, merge = true): void {
  if (isNavigationInitialized())
    navigateByMerge(navigationRef.current as Navigator | null, name, params, merge);
}

export function resetByRoot(state: NavigationState): void {
  if (isNavigationInitialized()) navigationRef.current?.resetRoot(state);
}

export const getRootStateByRoot = (): NavigationState | null =>
  isNavigationInitialized() ? (navigationRef.current?.getRootState() ?? null) : null;

/** Drops every screen above the lowest one named `popTo` and puts a fresh `push` on it. */
function popToAndPush(
  state: NavigationState,
  popTo: string,
  push: string,
  params?: Params,
): NavigationState | null {
  const found = state.routes.findIndex(route => route.name === popTo);
  if (found < 0) return null;
  const kept = state.routes.slice(0, found + 1);
  // The navigator gives the new screen its key.
  const routes = [...kept, {name: push, params}] as NavigationState['routes'];
  return {...state, routes, index: kept.length};
}

/**
 * The same for the `dispatch` of a screen. Without a screen to go back to, the stack is set to what it is,
 * because the navigator cannot take "no action".
 */
export const popToAndPushAction =
  (popTo: string, push: string, params?: Params) =>
  (state: NavigationState): NavigationAction =>
    CommonActions.reset(popToAndPush(state, popTo, push, params) ?? state);

export function popToAndPushActionByRoot(popTo: string, push: string, params?: Params): void {
  const state = getRootStateByRoot();
  const next = state && popToAndPush(state, popTo, push, params);
  if (next) resetByRoot(next);
}
