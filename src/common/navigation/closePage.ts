/**
 * Closes a page that has done its work, wherever the user is by then: another page in front of it stays open, and a
 * page that the user is just leaving takes no further one with it, as `goBack` would.
 */
import {StackActions} from '@react-navigation/native';
import type {Navigation} from './rootStack';

export function closePage(navigation: Navigation, {key}: {key: string}): void {
  const {key: target, routes} = navigation.getState();
  if (routes.some(route => route.key === key)) navigation.dispatch({...StackActions.pop(), target});
}
