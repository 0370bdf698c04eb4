/** The way to a new password for those who have forgotten theirs: prove the account, choose, done. */
import {themedHeader} from '@/common/navigation/headerStyles';
import {RootStack, screen} from '@/common/navigation/rootStack';
import {i18nt} from '@/foundation/i18n/i18n';
import {PasswordAccountVerificationPage} from './recovery/PasswordAccountVerificationPage';
import {PasswordAuthentificationPage} from './recovery/PasswordAuthentificationPage';
import {PasswordResultPage} from './recovery/PasswordResultPage';

const titled = () => ({title: i18nt('forgotpwdonepage_1')});

export const ForgotPasswordPages = () => (
  <RootStack.Group screenOptions={themedHeader}>
    <RootStack.Screen
      name="PasswordAccountVerificationPage"
      getComponent={screen(() => PasswordAccountVerificationPage)}
      options={titled}
    />
    <RootStack.Screen
      name="PasswordAuthentificationPage"
      getComponent={screen(() => PasswordAuthentificationPage)}
      options={titled}
    />
    <RootStack.Screen
      name="PasswordResultPage"
      getComponent={screen(() => PasswordResultPage)}
      // A swipe back would open the filled form again.
      options={{headerShown: false, gestureEnabled: false}}
    />
  </RootStack.Group>
);
