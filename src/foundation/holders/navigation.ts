/** The state of the navigator, for code outside screens. Only `src/app/navigation/` sets these values. */
import type {NavigationContainerRef, ParamListBase} from '@react-navigation/native';

type Holder<T> = {current: T};

export const navigationRef: Holder<NavigationContainerRef<ParamListBase> | null> = {current: null};
export const isNavigationReadyRef: Holder<boolean> = {current: false};

/** An entry of the route tables, without its navigator options. */
export type KnownScreen = {
  screen: (() => unknown) & {
    /** Preloads the code of the screen. */
    ahead?: () => void;
  };
  /**
   * The name of the route parameter that identifies the record on the screen, such as `deviceId`. Opening the screen
   * for another device then adds a second copy, instead of changing the open one.
   */
  oneFor?: string;
};

/** All screens by route name. */
export const knownScreensRef: Holder<Record<string, KnownScreen>> = {current: {}};

export const currentRouteNameRef: Holder<string | undefined> = {current: undefined};
export const previousRouteNameRef: Holder<string | undefined> = {current: undefined};
