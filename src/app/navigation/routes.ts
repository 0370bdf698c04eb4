/*
 * Joins the route tables of the features with the start, agreement and home screens, and publishes
 * the result at run time and to the compiler. All names share one object, so if two tables used
 * the same name, the one spread later would silently replace the earlier entry.
 */
import {PrivacyServiceAgreementPage} from '@/account/screens/PrivacyServiceAgreementPage';
import {forgotPasswordRoutes} from '@/account/screens/forgotPasswordRoutes';
import {loginRoutes} from '@/account/screens/loginRoutes';
import {registerRoutes} from '@/account/screens/registerRoutes';
import {alertRoutes} from '@/alert/screens/alertRoutes';
import {StartUpPage} from '@/app/startup/StartUpPage';
import type {RouteParams} from '@/common/navigation/rootStack';
import {commonRoutes} from '@/common/screens/commonRoutes';
import {deviceListRoutes} from '@/device/screens/deviceListRoutes';
import {devicePageRoutes} from '@/device/screens/devicePageRoutes';
import {knownScreensRef} from '@/foundation/holders/navigation';
import {homeRoutes} from '@/home/screens/homeRoutes';
import {firmwareRoutes} from '@/maintenance/screens/firmwareRoutes';
import {selfCheckRoutes} from '@/maintenance/screens/selfCheckRoutes';
import {accessRoutes} from '@/organisation/screens/accessRoutes';
import {organisationRoutes} from '@/organisation/screens/organisationRoutes';
import {plantRoutes} from '@/plant/screens/plantRoutes';
import {plantLocationRoutes} from '@/plantForm/screens/plantLocationRoutes';
import {plantFormRoutes} from '@/plantForm/screens/plantFormRoutes';
import {profileRoutes} from '@/profile/screens/profileRoutes';
import {HomeCard} from './home/HomeCard';
import type {homeTabs} from './home/homeTabs';

/** All screens of the application. New features add their table of routes here. */
export const routes = {
  Root: {
    screen: () => StartUpPage,
    options: {headerShown: false},
  },
  PrivacyServiceAgreementPage: {
    screen: () => PrivacyServiceAgreementPage,
    options: {headerShown: false, gestureEnabled: false},
  },
  HomeCard: {
    // Without the gesture, a swipe cannot take the user from the home screen back to the screen
    // below it in the stack.
    screen: () => HomeCard,
    options: {headerShown: false, gestureEnabled: false},
  },
  ...loginRoutes,
  ...registerRoutes,
  ...forgotPasswordRoutes,
  ...homeRoutes,
  ...plantRoutes,
  ...alertRoutes,
  ...organisationRoutes,
  ...plantFormRoutes,
  ...plantLocationRoutes,
  ...accessRoutes,
  ...firmwareRoutes,
  ...selfCheckRoutes,
  ...profileRoutes,
  ...deviceListRoutes,
  ...devicePageRoutes,
  ...commonRoutes,
};

// Runs once, when this module is first imported. Code that reads the ref can then look up the
// screens without importing this table, but before that import it does not find them there.
knownScreensRef.current = routes;

/** Declares the names of all screens and the types of their parameters for the compiler. */
declare module '@/foundation/platform/routes' {
  // The tabs are added separately, because they are nested in `HomeCard` and are not keys of
  // `routes`. The types are derived from the tables, so a screen added to one of them is declared
  // here without a further change.
  interface Routes extends RouteParams<typeof routes & typeof homeTabs> {}
}
