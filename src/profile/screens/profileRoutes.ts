/*
 * Registers the profile screens, each with its component and its header options. Most pages are
 * wrapped in `lazyScreen` around a dynamic import, so their modules are requested through that
 * function and not while this table loads; two pages are imported directly. Titles are produced
 * inside functions, because the table is built once while the language can change later. The keys
 * are the route names that other code passes to the navigation, so renaming one means changing its
 * callers as well.
 */
import {borderedHeader} from '@/common/navigation/headerStyles';
import {lazyScreen} from '@/common/navigation/lazyScreen';
import {i18nt} from '@/foundation/i18n/i18n';
import {withAppName} from '@/foundation/i18n/withAppName';
import {ChangePasswordPage} from './ChangePasswordPage';
import {SwitchAccountTypePage} from './SwitchAccountTypePage';

/**
 * The `then` step picks the named export out of the loaded module, so a renamed component must be
 * changed in both places of its entry.
 */
export const profileRoutes = {
  SwitchAccountTypePage: {
    // Returns the component directly, as the module is already loaded by the import above.
    screen: () => SwitchAccountTypePage,
    options: () => ({title: i18nt('minepage_10')}),
  },
  AccountInfoPage: {
    screen: lazyScreen(() => import('./identity/AccountInfoPage').then(m => m.AccountInfoPage)),
    // The same key titles `UserInfoExportPage`, so changing this text changes both headers.
    options: () => ({title: i18nt('me8')}),
  },
  ChangeNamePage: {
    screen: lazyScreen(() => import('./identity/ChangeNamePage').then(m => m.ChangeNamePage)),
    options: () => ({title: i18nt('user131')}),
  },
  AccountSecurityPage: {
    screen: lazyScreen(() => import('./identity/AccountSecurityPage').then(m => m.AccountSecurityPage)),
    options: () => ({title: i18nt('AS1')}),
  },
  // The next three pages set another title if the account has no username, e-mail address or mobile number yet.
  BindUserNamePage: {
    screen: lazyScreen(() => import('./identity/BindUserNamePage').then(m => m.BindUserNamePage)),
    options: () => ({title: i18nt('change_nickname')}),
  },
  ChangeEmailPage: {
    screen: lazyScreen(() => import('./contact/ChangeEmailPage').then(m => m.ChangeEmailPage)),
    options: () => ({title: i18nt('change_email')}),
  },
  BindPhoneNumberPage: {
    screen: lazyScreen(() => import('./contact/BindPhoneNumberPage').then(m => m.BindPhoneNumberPage)),
    options: () => ({title: i18nt('change_phone')}),
  },
  ChangePasswordPage: {
    screen: () => ChangePasswordPage,
    // The title comes after the spread, so it holds even if `borderedHeader` should contain one.
    options: () => ({...borderedHeader, title: i18nt('change_password')}),
  },
  LogoutTipPage: {
    screen: lazyScreen(() => import('./cancellation/LogoutTipPage').then(m => m.LogoutTipPage)),
    // Both pages of the account's cancellation carry this title, so the header stays the same from
    // one to the next.
    options: () => ({title: i18nt('logout_account')}),
  },
  LogoutPage: {
    screen: lazyScreen(() => import('./cancellation/LogoutPage').then(m => m.LogoutPage)),
    // The page after this group, `SuccessPage`, has fixed options without a title. It hides the
    // header and turns off the back gesture, so the user leaves it through the page itself.
    options: () => ({title: i18nt('logout_account')}),
  },
  SuccessPage: {
    screen: lazyScreen(() => import('./SuccessPage').then(m => m.SuccessPage)),
    options: {headerShown: false, gestureEnabled: false},
  },
  PreferencesPage: {
    screen: lazyScreen(() => import('./PreferencesPage').then(m => m.PreferencesPage)),
    options: () => ({title: i18nt('me9')}),
  },
  AboutPage: {
    screen: lazyScreen(() => import('./AboutPage').then(m => m.AboutPage)),
    // Uses the same helper and key as the link on the account page, so link and header read alike.
    options: () => ({title: withAppName('aboutpage_1')}),
  },
  SystemJurisdictionPage: {
    screen: lazyScreen(() => import('./privacy/SystemJurisdictionPage').then(m => m.SystemJurisdictionPage)),
    options: () => ({title: i18nt('AS42')}),
  },
  UserInfoExportPage: {
    screen: lazyScreen(() => import('./privacy/UserInfoExportPage').then(m => m.UserInfoExportPage)),
    options: () => ({title: i18nt('me8')}),
  },
  UserInfoExportEmailPage: {
    screen: lazyScreen(() =>
      import('./privacy/UserInfoExportEmailPage').then(m => m.UserInfoExportEmailPage),
    ),
    // Matches the text of the button that leads here.
    options: () => ({title: i18nt('personal_info_export')}),
  },
  PrivacyProtectionPage: {
    screen: lazyScreen(() => import('./privacy/PrivacyProtectionPage').then(m => m.PrivacyProtectionPage)),
    options: () => ({title: i18nt('privacy_protect')}),
  },
  KnowledgeLibraryPage: {
    screen: lazyScreen(() => import('./knowledge/KnowledgeLibraryPage').then(m => m.KnowledgeLibraryPage)),
    options: {headerShown: false},
  },
};
