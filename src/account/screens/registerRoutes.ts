/** The way to a new account, and for businesses to a new organisation. */
import {themedHeader} from '@/common/navigation/headerStyles';
import {i18nt} from '@/foundation/i18n/i18n';
import {RegisterAccountInputPage} from './registration/RegisterAccountInputPage';
import {RegisterBusinessInfoInputPage} from './registration/RegisterBusinessInfoInputPage';
import {RegisterSuccessPage} from './registration/RegisterSuccessPage';
import {RegisterTypePage} from './registration/RegisterTypePage';
import {RegisterUserInfoInputPage} from './registration/RegisterUserInfoInputPage';

/** The forms draw the bar themselves, because going back from them ends something. */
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
    // The account is half made. Whoever leaves it so is asked first.
    options: {...withoutHeader, gestureEnabled: false},
  },
  RegisterSuccessPage: {
    screen: () => RegisterSuccessPage,
    // A swipe back would open the filled form again.
    options: {...withoutHeader, gestureEnabled: false},
  },
};
