import {StackActions} from '@react-navigation/native';
import type {Navigation} from './rootStack';

/**
 * Closes this page, even if another one is open above it. Does nothing if the user has already left the page. `goBack`
 * would then close the page below it.
 */
export function closePage(navigation: Navigation, {key}: {key: string}): void {
  const {key: target, routes} = navigation.getState();
  if (routes.some(route => route.key === key)) navigation.dispatch({...StackActions.pop(), target});
}
