/** The screens of the signed-in application, in the order of the product's own list. */
import {borderedHeader, themedHeader} from '@/common/navigation/headerStyles';
import {RootStack, screen} from '@/common/navigation/rootStack';
import {i18nt} from '@/foundation/i18n/i18n';
import {HomeCard} from '@/home/screens/HomeCard';
import {ChangePasswordPage} from '@/profile/screens/ChangePasswordPage';
import {SwitchAccountTypePage} from '@/profile/screens/SwitchAccountTypePage';

/**
 * Has to be called as a function inside the navigator, which accepts only screens, groups and
 * fragments as children, not a component that returns them. Titles are built in `options`
 * functions, so that `i18nt` runs when the options are evaluated. `HomeCard` turns the gesture
 * off, so a swipe does not lead back to the page below.
 */
export const MainStackScreens = () => (
  <RootStack.Group screenOptions={themedHeader}>
    <RootStack.Screen
      name="HomeCard"
      getComponent={screen(() => HomeCard)}
      options={{headerShown: false, gestureEnabled: false}}
    />
    <RootStack.Screen
      name="ChangePasswordPage"
      getComponent={screen(() => ChangePasswordPage)}
      options={() => ({...borderedHeader, title: i18nt('change_password')})}
    />
    <RootStack.Screen
      name="SwitchAccountTypePage"
      getComponent={screen(() => SwitchAccountTypePage)}
      options={() => ({title: i18nt('minepage_10')})}
    />
  </RootStack.Group>
);
