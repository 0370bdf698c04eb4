import {createBottomTabNavigator} from '@react-navigation/bottom-tabs';
import {type ParamListBase, useIsFocused} from '@react-navigation/native';
import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import type {MessageKey} from '@/catalogue';
import {useFocusScope} from '@/ui/dialogs/useFocusScope';
import {TapShield} from '@/ui/feedback/TapShield';
import type {IconName} from '@/ui/icons/Icon';
import {HasBottomBarContext} from '@/ui/lists/BottomInset';
import {ScreenErrorBoundary} from './ScreenErrorBoundary';
import {TabBar} from './TabBar';

const Tab = createBottomTabNavigator<ParamListBase>();

export type BottomTab = {
  screen: () => (props: any) => ReactNode;
  title: MessageKey;
  icon: IconName;
  selectedIcon: IconName;
};

type BottomTabsProps = {
  tabs: readonly (BottomTab & {name: string})[];
  /** The default is the first tab. */
  initialRouteName?: string;
};

/** A navigator with a tab bar at the bottom of the screen. */
export function BottomTabs({tabs, initialRouteName}: BottomTabsProps) {
  // A single tab needs no tab bar.
  const hasBar = tabs.length > 1;
  return (
    <Tab.Navigator
      tabBar={bar => hasBar && <TabBar {...bar} tabs={tabs} />}
      initialRouteName={initialRouteName}
      screenLayout={({navigation, children}) => (
        <TabArea>
          <HasBottomBarContext value={hasBar}>
            <ScreenErrorBoundary navigation={navigation}>{children}</ScreenErrorBoundary>
          </HasBottomBarContext>
        </TabArea>
      )}
      screenOptions={{headerShown: false}}
    >
      {tabs.map(({name, screen}) => (
        <Tab.Screen key={name} name={name} getComponent={screen} />
      ))}
    </Tab.Navigator>
  );
}

/** Makes the content of inactive tabs unreachable for the keyboard and for screen readers. */
function TabArea({children}: {children: ReactNode}) {
  const isActive = useIsFocused();
  const area = useFocusScope(!isActive, false);
  return (
    <View ref={area} style={styles.area}>
      {children}
      {/* Does not cover the tab bar, so that the user can switch to another tab immediately. */}
      {isActive && <TapShield />}
    </View>
  );
}

const styles = StyleSheet.create({area: {flex: 1}});
