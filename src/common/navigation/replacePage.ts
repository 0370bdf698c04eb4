import {StackActions} from '@react-navigation/native';
import type {ParamsArgument, RouteName} from '@/foundation/platform/routes';
import type {Navigation} from './rootStack';

/** Replaces this page by another one, unless the user has left it in the meantime. */
export function replacePage<Name extends RouteName>(
  navigation: Navigation,
  {key}: {key: string},
  name: Name,
  ...[params]: ParamsArgument<Name>
): void {
  const {key: target, routes} = navigation.getState();
  if (routes.some(route => route.key === key)) {
    navigation.dispatch({...StackActions.replace(name, params), target});
  }
}
