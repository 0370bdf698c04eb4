/** Puts another page in the place of one that has done its work, unless the user has left that one meanwhile. */
import {StackActions} from '@react-navigation/native';
import type {Opening, RouteName} from '@/foundation/platform/routes';
import type {Navigation} from './rootStack';

export function replacePage<Name extends RouteName>(
  navigation: Navigation,
  {key}: {key: string},
  name: Name,
  ...[params]: Opening<Name>
): void {
  const {key: target, routes} = navigation.getState();
  // Without the target it would be the page in front.
  if (routes.some(route => route.key === key)) {
    navigation.dispatch({...StackActions.replace(name, params), target});
  }
}
