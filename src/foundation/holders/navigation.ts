/** What code outside screens knows of the navigator. Only the root navigator writes these. */
import type {NavigationContainerRef, ParamListBase} from '@react-navigation/native';

type Holder<T> = {current: T};

export const navigationRef: Holder<NavigationContainerRef<ParamListBase> | null> = {current: null};
export const isNavigationReadyRef: Holder<boolean> = {current: false};
/** What the route tables say of a screen beside how it looks. */
export type KnownScreen = {
  screen: (() => unknown) & {
    /** Fetches its code before somebody opens it. */
    ahead?: () => void;
  };
  /** The parameter that tells copies apart: a page that is open for another plant or device stays as it is. */
  oneFor?: string;
};
export const knownScreensRef: Holder<Record<string, KnownScreen>> = {current: {}};

export const currentRouteNameRef: Holder<string | undefined> = {current: undefined};
export const previousRouteNameRef: Holder<string | undefined> = {current: undefined};
