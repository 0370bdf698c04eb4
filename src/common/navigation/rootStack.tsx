/** The one stack that holds every screen. Features describe their screens in tables, which the navigator adds up. */
import {createStackNavigator, type StackNavigationOptions} from '@react-navigation/stack';
import type {ParamListBase} from '@react-navigation/native';
import type {ReactNode} from 'react';
import type {KnownScreen} from '@/foundation/holders/navigation';
import type {Opening, RouteName} from '@/foundation/platform/routes';

export const RootStack = createStackNavigator<ParamListBase>();

/** As much of the stack as screens use. */
export type Navigation = {
  /** Puts a screen on top, also when one of that name is open already. */
  push<Name extends RouteName>(name: Name, ...params: Opening<Name>): void;
  /** For `navigateByMerge`, which says more about what a screen is opened with. */
  navigate(name: RouteName, params?: object, options?: {merge?: boolean; pop?: boolean}): void;
  goBack(): void;
  canGoBack(): boolean;
  isFocused(): boolean;
  /** Every screen that is open, the lowest first. */
  getState(): {key: string; routes: readonly {key: string; name: string}[]};
  setParams(params: object): void;
  setOptions(options: StackNavigationOptions): void;
  addListener(event: string, listener: (event: any) => void): () => void;
  dispatch(action: object): void;
};

/** What a screen is given. Whoever opens it has to bring the parameters. */
export type ScreenProps<Params extends object | undefined = undefined> = {
  navigation: Navigation;
  route: {key: string; name: string; params: Params};
};

type Screen = (props: any) => ReactNode;
type Options = StackNavigationOptions | ((screen: {route: any; navigation: any}) => StackNavigationOptions);

/** `screen` is read when somebody opens it for the first time, and with it whatever it imports. */
export type RouteTable = Record<string, KnownScreen & {screen: () => Screen; options?: Options}>;

/** What each screen of a table is opened with. */
export type ParamsOf<Table> = {
  [Name in keyof Table]: Table[Name] extends {screen: () => infer Shown}
    ? Shown extends (props: infer Props) => any
      ? Props extends {route: {params: infer Params}}
        ? Params
        : undefined
      : undefined
    : never;
};

export const screensOf = (table: RouteTable) =>
  Object.entries(table).map(([name, {screen, options}]) => (
    <RootStack.Screen key={name} name={name} getComponent={screen} options={options} />
  ));
