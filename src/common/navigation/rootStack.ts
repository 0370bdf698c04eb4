/** The one stack that holds every screen. Features register their routes in it, group by group. */
import type {ParamListBase} from '@react-navigation/native';
import {createStackNavigator, type StackNavigationProp} from '@react-navigation/stack';
import type {ComponentType} from 'react';

export const RootStack = createStackNavigator<ParamListBase>();

/** What a screen of the stack is given. */
export type ScreenProps<Params extends object | undefined = undefined> = {
  navigation: StackNavigationProp<ParamListBase>;
  route: {key: string; name: string; params: Params};
};

/**
 * Gives a route its screen, whose module is first read when somebody opens it:
 * `<RootStack.Screen name="LoginPage" getComponent={screen(() => LoginPage)} />`.
 */
export const screen =
  <Params extends object | undefined>(load: () => ComponentType<ScreenProps<Params>>) =>
  // Parameters are a promise between a screen and those who open it; the stack does not know them.
  () =>
    load() as ComponentType<any>;
