/** Moves between screens, also for code that is no screen itself. Before the navigator is ready nothing happens. */
import {
  CommonActions,
  StackActions,
  type NavigationAction,
  type NavigationState,
} from '@react-navigation/native';
import {isNavigationReadyRef, knownScreensRef, navigationRef} from '@/foundation/holders/navigation';
import type {Opening, RouteName} from './routes';

type Params = object | undefined;

/** As much of a navigation object as it takes, whatever screens it knows. */
type Navigator = {
  navigate(name: string, params?: object, options?: {merge?: boolean; pop?: boolean}): void;
};

export const isNavigationInitialized = (): boolean =>
  isNavigationReadyRef.current === true && navigationRef.current != null;

/**
 * Goes back to the screen of that name and adds the parameters to its own. A screen that is not open yet, or is
 * open for something else, is put on top.
 */
export function navigateByMerge<Name extends RouteName>(
  navigation: Navigator | null | undefined,
  name: Name,
  ...[params]: Opening<Name>
): void {
  returnTo(navigation, name, params);
}

/** The same for a name that is known only at run time, such as that of whoever opened a picker. */
export function returnTo(navigation: Navigator | null | undefined, name: string, params?: Params): void {
  // An empty record would make a screen act again on what it was once opened with.
  const given = params && Object.keys(params).length > 0 ? params : undefined;
  if (!navigation) return;
  if (isOpenForAnother(name, given)) navigationRef.current?.dispatch(StackActions.push(name, given));
  else navigation.navigate(name, given, {merge: true, pop: true});
}

/** The pages of a device and of its parent have the same name. The one that is open would turn into the other. */
function isOpenForAnother(name: string, params: Params): boolean {
  const {oneFor} = knownScreensRef.current[name] ?? {};
  if (!oneFor) return false;
  const subjectOf = (given: Params) => (given as Record<string, unknown> | undefined)?.[oneFor];
  const open = getRootStateByRoot()?.routes.findLast(route => route.name === name);
  const [before, wanted] = [subjectOf(open?.params), subjectOf(params)];
  return before != null && wanted != null && String(before) !== String(wanted);
}

/** Fetches the code of a screen that is likely to be opened next. */
export const fetchAhead = (name: RouteName) => knownScreensRef.current[name]?.screen.ahead?.();

export function navigateByRoot<Name extends RouteName>(name: Name, ...[params]: Opening<Name>): void {
  if (isNavigationInitialized()) returnTo(navigationRef.current as Navigator | null, name, params);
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
  <Name extends RouteName>(popTo: RouteName, push: Name, ...[params]: Opening<Name>) =>
  (state: NavigationState): NavigationAction =>
    CommonActions.reset(popToAndPush(state, popTo, push, params) ?? state);

export function popToAndPushActionByRoot<Name extends RouteName>(
  popTo: RouteName,
  push: Name,
  ...[params]: Opening<Name>
): void {
  const state = getRootStateByRoot();
  const next = state && popToAndPush(state, popTo, push, params);
  if (next) resetByRoot(next);
}
