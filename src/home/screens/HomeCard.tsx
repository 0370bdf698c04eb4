/** The home of whoever is signed in: the tabs at the foot of the screen, as the account's rights allow. */
import {createBottomTabNavigator, type BottomTabNavigationOptions} from '@react-navigation/bottom-tabs';
import type {ParamListBase} from '@react-navigation/native';
import {useEffect, useEffectEvent} from 'react';
import {StyleSheet} from 'react-native';
import {initThirdSDK} from '@/common/phone/thirdSDK';
import {REQUEST_PUBLIC_SERVICES, UPDATE_LAST_VIEW_PLANT_ID, UPDATE_PUSH_INFO} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {i18nt} from '@/foundation/i18n/i18n';
import {getLastViewPlantId} from '@/foundation/storage/signedInUser';
import {reloadForView} from '@/home/reloadForView';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize, setFontSize} from '@/theme/screen';
import {useInsets} from '@/ui/useInsets';
import {Icon} from '@/ui/icons/Icon';
import {findFirstHomeTab, findHomeTabs} from './homeTabs';

/**
 * Created once at module level, because a navigator created inside the component would be a new
 * type on each render and would remount its screens.
 */
const Tab = createBottomTabNavigator<ParamListBase>();

/**
 * Both the tabs and the initial route are derived from the rights in the store, so a change of
 * rights changes the tabs on the next render. The navigator reads `initialRouteName` when it
 * mounts, so a later value does not move the user to another tab.
 */
export function HomeCard() {
  const rights = useAppSelector(state => state.permissionInfo);
  const tabs = findHomeTabs(rights);
  const {bottom} = useInsets();
  useArrival();

  // A fixed `height` replaces the one that the library calculates, which includes the inset at the
  // bottom of the screen. That is why `bottom` is added here. Without it the titles would slide
  // under the system's gesture area.
  return (
    <Tab.Navigator
      // There is nothing to choose from a single tab.
      tabBar={tabs.length > 1 ? undefined : () => null}
      initialRouteName={findFirstHomeTab(rights)}
      screenOptions={{...tabOptions, tabBarStyle: [styles.bar, {height: BAR_HEIGHT + bottom}]}}
    >
      {tabs.map(({name, title, icon, chosenIcon, getComponent}) => (
        <Tab.Screen
          key={name}
          name={name}
          getComponent={getComponent}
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

/** What follows every sign-in, once. */
function useArrival() {
  const dispatch = useAppDispatch();

  // As an effect event, this can use `dispatch` without being a dependency of the effect below.
  // The three jobs start together, and none waits for another.
  const arrive = useEffectEvent(() => {
    dispatch({type: REQUEST_PUBLIC_SERVICES, payload: {isNeedCheckArea: false}});
    // The push information is updated after the SDKs have been initialised, so the order of these
    // two steps matters.
    void initThirdSDK().then(() => dispatch({type: UPDATE_PUSH_INFO}));
    void getLastViewPlantId().then(payload => dispatch({type: UPDATE_LAST_VIEW_PLANT_ID, payload}));
  });
  useEffect(() => {
    arrive();
    // What `reloadForView` returns becomes the cleanup of the effect, so it runs when the home
    // unmounts.
    return reloadForView();
  }, []);
}

/** The usual height has no room for a title that grows with the screen. */
const BAR_HEIGHT = scaleSize(54);

const styles = StyleSheet.create({
  bar: {backgroundColor: ColorPalette.white, borderTopColor: ColorPalette.divideLine},
  title: {fontSize: setFontSize(10)},
});

/**
 * Reads `styles.title` while the module loads, so it has to stay below `styles`.
 */
const tabOptions: BottomTabNavigationOptions = {
  headerShown: false,
  tabBarActiveTintColor: ThemePalette.themeColor,
  tabBarInactiveTintColor: ColorPalette.f6B6B6B,
  tabBarLabelPosition: 'below-icon',
  tabBarLabelStyle: styles.title,
};
