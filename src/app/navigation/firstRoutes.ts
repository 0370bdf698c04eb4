/** The screens that the start itself needs. */
import {PrivacyServiceAgreementPage} from '@/account/screens/PrivacyServiceAgreementPage';
import {StartUpPage} from '@/app/startup/StartUpPage';
import {isiOS} from '@/theme/screen';

/**
 * `as const` keeps the literal types of the options, such as 'default' and 'none' for `animation`,
 * which would otherwise widen to string. It also makes the table read-only.
 */
export const firstRoutes = {
  Root: {
    screen: () => StartUpPage,
    options: {headerShown: false},
  },
  PrivacyServiceAgreementPage: {
    screen: () => PrivacyServiceAgreementPage,
    options: {headerShown: false, gestureEnabled: false, animation: isiOS() ? 'default' : 'none'},
  },
} as const;
