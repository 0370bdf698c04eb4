/** Screens side by side, with a bar at the foot that leads from one to the other. */
import {createBottomTabNavigator} from '@react-navigation/bottom-tabs';
import {useIsFocused, type ParamListBase} from '@react-navigation/native';
import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import type {MessageKey} from '@/catalogue';
import {useAreaFocus} from '@/ui/dialogs/useAreaFocus';
import {TapShield} from '@/ui/feedback/TapShield';
import type {IconName} from '@/ui/icons/Icon';
import {HasBarBelow} from '@/ui/lists/PageEnd';
import {ScreenBoundary} from './ScreenBoundary';
import {TabBar} from './TabBar';

const Tab = createBottomTabNavigator<ParamListBase>();

export type BottomTab = {
  screen: () => (props: any) => ReactNode;
  title: MessageKey;
  icon: IconName;
  chosenIcon: IconName;
};

type BottomTabsProps = {
  tabs: readonly (BottomTab & {name: string})[];
  /** The first, unless another is named. */
  initialRouteName?: string;
};

export function BottomTabs({tabs, initialRouteName}: BottomTabsProps) {
  // There is nothing to choose from a single tab.
  const hasBar = tabs.length > 1;
  return (
    <Tab.Navigator
      tabBar={bar => hasBar && <TabBar {...bar} tabs={tabs} />}
      initialRouteName={initialRouteName}
      screenLayout={({navigation, children}) => (
        <TabArea>
          <HasBarBelow value={hasBar}>
            <ScreenBoundary navigation={navigation}>{children}</ScreenBoundary>
          </HasBarBelow>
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

/** What lies behind the tab in front takes neither the keys nor the screen reader. */
function TabArea({children}: {children: ReactNode}) {
  const isInFront = useIsFocused();
  const area = useAreaFocus(!isInFront, false);
  return (
    <View ref={area} style={styles.area}>
      {children}
      {/* Over the tab alone: the next one may be chosen at once. */}
      {isInFront && <TapShield />}
    </View>
  );
}

const styles = StyleSheet.create({area: {flex: 1}});
