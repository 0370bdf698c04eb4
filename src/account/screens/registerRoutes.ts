/** The way to a new account, and for businesses to a new organisation. */
import {themedHeader} from '@/common/navigation/headerStyles';
import {RootStack, screen} from '@/common/navigation/rootStack';
import {i18nt} from '@/foundation/i18n/i18n';
import {RegisterAccountInputPage} from './registration/RegisterAccountInputPage';
import {RegisterBusinessInfoInputPage} from './registration/RegisterBusinessInfoInputPage';
import {RegisterSuccessPage} from './registration/RegisterSuccessPage';
import {RegisterTypePage} from './registration/RegisterTypePage';
import {RegisterUserInfoInputPage} from './registration/RegisterUserInfoInputPage';

/** The forms draw the bar themselves, because going back from them ends something. */
const withoutHeader = {headerShown: false};

export const RegisterPages = () => (
  <RootStack.Group>
    <RootStack.Screen
      name="RegisterTypePage"
      getComponent={screen(() => RegisterTypePage)}
      options={() => ({...themedHeader, title: i18nt('loginpage_10')})}
    />
    <RootStack.Screen
      name="RegisterAccountInputPage"
      getComponent={screen(() => RegisterAccountInputPage)}
      options={withoutHeader}
    />
    <RootStack.Screen
      name="RegisterUserInfoInputPage"
      getComponent={screen(() => RegisterUserInfoInputPage)}
      options={withoutHeader}
    />
    <RootStack.Screen
      name="RegisterBusinessInfoInputPage"
      getComponent={screen(() => RegisterBusinessInfoInputPage)}
      options={withoutHeader}
    />
    <RootStack.Screen
      name="RegisterSuccessPage"
      getComponent={screen(() => RegisterSuccessPage)}
      // A swipe back would open the filled form again.
      options={{...withoutHeader, gestureEnabled: false}}
    />
  </RootStack.Group>
);
