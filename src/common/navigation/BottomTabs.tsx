/** Screens side by side, with a bar at the foot that leads from one to the other. */
import {createBottomTabNavigator, type BottomTabNavigationOptions} from '@react-navigation/bottom-tabs';
import {useIsFocused, type ParamListBase} from '@react-navigation/native';
import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import type {MessageKey} from '@/catalogue';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize, setFontSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {useAreaFocus} from '@/ui/dialogs/useAreaFocus';
import {Icon, type IconName} from '@/ui/icons/Icon';
import {HasBarBelow} from '@/ui/lists/PageEnd';
import {useInsets} from '@/ui/useInsets';
import {ScreenBoundary} from './ScreenBoundary';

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
  const {bottom} = useInsets();
  // There is nothing to choose from a single tab.
  const hasBar = tabs.length > 1;
  return (
    <Tab.Navigator
      tabBar={hasBar ? undefined : () => null}
      initialRouteName={initialRouteName}
      screenLayout={({navigation, children}) => (
        <TabArea>
          <HasBarBelow value={hasBar}>
            <ScreenBoundary navigation={navigation}>{children}</ScreenBoundary>
          </HasBarBelow>
        </TabArea>
      )}
      screenOptions={{...tabOptions, tabBarStyle: [styles.bar, {height: BAR_HEIGHT + bottom}]}}
    >
      {tabs.map(({name, title, icon, chosenIcon, screen}) => (
        <Tab.Screen
          key={name}
          name={name}
          getComponent={screen}
          options={{
            title: i18nt(title),
            tabBarIcon: ({focused, size, color}) => (
              <Icon name={focused ? chosenIcon : icon} size={size} color={color} />
            ),
          }}
        />
      ))}
    </Tab.Navigator>
  );
}

/** What lies behind the tab in front takes neither the keys nor the screen reader. */
function TabArea({children}: {children: ReactNode}) {
  const area = useAreaFocus(!useIsFocused(), false);
  return (
    <View ref={area} style={styles.area}>
      {children}
    </View>
  );
}

/** The usual height has no room for a title that grows with the screen; the icons do not shrink with it. */
const BAR_HEIGHT = Math.max(54, scaleSize(54));

const styles = StyleSheet.create({
  area: {flex: 1},
  bar: {backgroundColor: ColorPalette.white, borderTopColor: ColorPalette.divideLine},
  // A long title takes the padding of its tab, too.
  title: {marginHorizontal: -spacing.s4, fontSize: setFontSize(10)},
});

const tabOptions: BottomTabNavigationOptions = {
  headerShown: false,
  tabBarActiveTintColor: ThemePalette.themeColor,
  tabBarInactiveTintColor: ColorPalette.f6B6B6B,
  tabBarLabelPosition: 'below-icon',
  // Sizes of letters are made for a system that stretches them; an iPhone leaves these alone unless told.
  tabBarAllowFontScaling: true,
  tabBarLabelStyle: styles.title,
};
