/** Navigation for code outside screens. Functions named "ByRoot" do nothing until the navigator is ready. */
import {
  CommonActions,
  type NavigationAction,
  type NavigationState,
  StackActions,
} from '@react-navigation/native';
import {isNavigationReadyRef, knownScreensRef, navigationRef} from '@/foundation/holders/navigation';
import type {ParamsArgument, RouteName} from './routes';

type Params = object | undefined;

/** A minimal type for `navigation` objects, so that every screen can pass its own. */
type Navigator = {
  navigate(name: string, params?: object, options?: {merge?: boolean; pop?: boolean}): void;
};

export const isNavigationInitialized = (): boolean =>
  isNavigationReadyRef.current === true && navigationRef.current != null;

/**
 * Returns to the open screen with this name, and adds the parameters to those of the screen. Pushes a new screen if
 * none is open, or if the open one shows another plant or device.
 */
export function navigateByMerge<Name extends RouteName>(
  navigation: Navigator | null | undefined,
  name: Name,
  ...[params]: ParamsArgument<Name>
): void {
  openOrReturnTo(navigation, name, params);
}

/** Like `navigateByMerge`, for a name that is known only at run time, such as the screen that opened a picker. */
export function openOrReturnTo(
  navigation: Navigator | null | undefined,
  name: string,
  params?: Params,
): void {
  // Given an empty object, React Navigation would apply the earlier parameters of the screen again.
  const newParams = params && Object.keys(params).length > 0 ? params : undefined;
  if (!navigation) return;
  if (mustPush(name, newParams)) navigationRef.current?.dispatch(StackActions.push(name, newParams));
  else navigation.navigate(name, newParams, {merge: true, pop: true});
}

/**
 * Returns true if the screen is open for another plant or device, such as the page of a device that opens the page of
 * its parent device. Returning to the open screen would replace its device.
 */
function mustPush(name: string, params: Params): boolean {
  const {oneFor} = knownScreensRef.current[name] ?? {};
  if (!oneFor) return false;
  const getSubject = (someParams: Params) => (someParams as Record<string, unknown> | undefined)?.[oneFor];
  const open = getRootStateByRoot()?.routes.findLast(route => route.name === name);
  const [current, requested] = [getSubject(open?.params), getSubject(params)];
  return current != null && requested != null && String(current) !== String(requested);
}

/** Loads the code of a screen that the user is likely to open next. */
export const preloadScreen = (name: RouteName) => knownScreensRef.current[name]?.screen.ahead?.();

export function navigateByRoot<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>): void {
  if (isNavigationInitialized()) openOrReturnTo(navigationRef.current as Navigator | null, name, params);
}

export function resetByRoot(state: NavigationState): void {
  if (isNavigationInitialized()) navigationRef.current?.resetRoot(state);
}

export const getRootStateByRoot = (): NavigationState | null =>
  isNavigationInitialized() ? (navigationRef.current?.getRootState() ?? null) : null;

/** Removes all screens above the lowest one named `popTo`, and adds `push`. Returns null if `popTo` is not open. */
function popToAndPush(
  state: NavigationState,
  popTo: string,
  push: string,
  params?: Params,
): NavigationState | null {
  const found = state.routes.findIndex(route => route.name === popTo);
  if (found < 0) return null;
  const kept = state.routes.slice(0, found + 1);
  // The new route has no key yet. The navigator adds it.
  const routes = [...kept, {name: push, params}] as NavigationState['routes'];
  return {...state, routes, index: kept.length};
}

/**
 * Creates an action for `navigation.dispatch` that removes all screens above `popTo` and adds `push`. If `popTo` is not
 * open, the action changes nothing.
 */
export const popToAndPushAction =
  <Name extends RouteName>(popTo: RouteName, push: Name, ...[params]: ParamsArgument<Name>) =>
  (state: NavigationState): NavigationAction =>
    CommonActions.reset(popToAndPush(state, popTo, push, params) ?? state);

export function popToAndPushActionByRoot<Name extends RouteName>(
  popTo: RouteName,
  push: Name,
  ...[params]: ParamsArgument<Name>
): void {
  const state = getRootStateByRoot();
  const next = state && popToAndPush(state, popTo, push, params);
  if (next) resetByRoot(next);
}
