/** The stack navigator for all screens of the application, and the types of screens and route tables. */
import {createStackNavigator, type StackNavigationOptions} from '@react-navigation/stack';
import type {ParamListBase} from '@react-navigation/native';
import type {ReactNode} from 'react';
import type {KnownScreen} from '@/foundation/holders/navigation';
import type {ParamsArgument, RouteName} from '@/foundation/platform/routes';

export const RootStack = createStackNavigator<ParamListBase>();

/** The part of React Navigation's `navigation` object that the screens use. */
export type Navigation = {
  /** Opens a screen, even if one of that name is already open. */
  push<Name extends RouteName>(name: Name, ...params: ParamsArgument<Name>): void;
  /** Only for `navigateByMerge`, which checks the types of the parameters. */
  navigate(name: RouteName, params?: object, options?: {merge?: boolean; pop?: boolean}): void;
  goBack(): void;
  canGoBack(): boolean;
  isFocused(): boolean;
  /** The open screens, the lowest first. */
  getState(): {key: string; routes: readonly {key: string; name: string}[]};
  setParams(params: object): void;
  setOptions(options: StackNavigationOptions): void;
  addListener(event: string, listener: (event: any) => void): () => void;
  dispatch(action: object): void;
};

/** The props of a screen. `Params` are the parameters with which other screens open it. */
export type ScreenProps<Params extends object | undefined = undefined> = {
  navigation: Navigation;
  route: {key: string; name: string; params: Params};
};

type Screen = (props: any) => ReactNode;
type Options = StackNavigationOptions | ((screen: {route: any; navigation: any}) => StackNavigationOptions);

/** The screens of a feature by route name. `screen` is called when the screen opens, and returns its component. */
export type RouteTable = Record<string, KnownScreen & {screen: () => Screen; options?: Options}>;

/** The parameters of each route in a table. */
export type RouteParams<Table> = {
  [Name in keyof Table]: Table[Name] extends {screen: () => infer Component}
    ? Component extends (props: infer Props) => any
      ? Props extends {route: {params: infer Params}}
        ? Params
        : undefined
      : undefined
    : never;
};

export const createScreens = (table: RouteTable) =>
  Object.entries(table).map(([name, {screen, options}]) => (
    <RootStack.Screen key={name} name={name} getComponent={screen} options={options} />
  ));
