import {themedHeader} from '@/common/navigation/headerStyles';
import {i18nt} from '@/foundation/i18n/i18n';
import {RegisterAccountInputPage} from './registration/RegisterAccountInputPage';
import {RegisterBusinessInfoInputPage} from './registration/RegisterBusinessInfoInputPage';
import {RegisterSuccessPage} from './registration/RegisterSuccessPage';
import {RegisterTypePage} from './registration/RegisterTypePage';
import {RegisterUserInfoInputPage} from './registration/RegisterUserInfoInputPage';

/** For pages that render their own header, because going back from them ends the registration. */
const withoutHeader = {headerShown: false};

export const registerRoutes = {
  RegisterTypePage: {
    screen: () => RegisterTypePage,
    options: () => ({...themedHeader, title: i18nt('loginpage_10')}),
  },
  RegisterAccountInputPage: {
    screen: () => RegisterAccountInputPage,
    options: withoutHeader,
  },
  RegisterUserInfoInputPage: {
    screen: () => RegisterUserInfoInputPage,
    options: withoutHeader,
  },
  RegisterBusinessInfoInputPage: {
    screen: () => RegisterBusinessInfoInputPage,
    // Leaving this page requires a confirmation, which a swipe back would skip.
    options: {...withoutHeader, gestureEnabled: false},
  },
  RegisterSuccessPage: {
    screen: () => RegisterSuccessPage,
    // Swiping back would open the completed form again.
    options: {...withoutHeader, gestureEnabled: false},
  },
};
