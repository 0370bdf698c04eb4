/** The way to a new password for those who have forgotten theirs: prove the account, choose, done. */
import {i18nt} from '@/foundation/i18n/i18n';
import {PasswordAccountVerificationPage} from './recovery/PasswordAccountVerificationPage';
import {PasswordAuthentificationPage} from './recovery/PasswordAuthentificationPage';
import {PasswordResultPage} from './recovery/PasswordResultPage';

const titled = () => ({title: i18nt('forgotpwdonepage_1')});

export const forgotPasswordRoutes = {
  PasswordAccountVerificationPage: {
    screen: () => PasswordAccountVerificationPage,
    options: titled,
  },
  PasswordAuthentificationPage: {
    screen: () => PasswordAuthentificationPage,
    options: titled,
  },
  PasswordResultPage: {
    screen: () => PasswordResultPage,
    // A swipe back would open the filled form again.
    options: {headerShown: false, gestureEnabled: false},
  },
};
