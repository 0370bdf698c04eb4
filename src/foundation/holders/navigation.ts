/** What code outside screens knows of the navigator. Only the root navigator writes these. */
import type {NavigationContainerRef, ParamListBase} from '@react-navigation/native';

type Holder<T> = {current: T};

export const navigationRef: Holder<NavigationContainerRef<ParamListBase> | null> = {current: null};
export const isNavigationReadyRef: Holder<boolean> = {current: false};
export const currentRouteNameRef: Holder<string | undefined> = {current: undefined};
export const previousRouteNameRef: Holder<string | undefined> = {current: undefined};
