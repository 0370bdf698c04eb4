/** The pages for resetting a forgotten password. */
import {i18nt} from '@/foundation/i18n/i18n';
import {PasswordAccountVerificationPage} from './recovery/PasswordAccountVerificationPage';
import {PasswordAuthentificationPage} from './recovery/PasswordAuthentificationPage';
import {PasswordResultPage} from './recovery/PasswordResultPage';

/**
 * A function, so the title is translated when the options are requested and not when the module
 * loads.
 */
const titleOptions = () => ({title: i18nt('forgotpwdonepage_1')});

export const forgotPasswordRoutes = {
  PasswordAccountVerificationPage: {
    // Returns the component itself and not an element, which leaves the rendering to the
    // navigator.
    screen: () => PasswordAccountVerificationPage,
    options: titleOptions,
  },
  PasswordAuthentificationPage: {
    screen: () => PasswordAuthentificationPage,
    options: titleOptions,
  },
  PasswordResultPage: {
    // Has no header, so it needs no title either.
    screen: () => PasswordResultPage,
    // Swiping back would open the completed form again.
    options: {headerShown: false, gestureEnabled: false},
  },
};
