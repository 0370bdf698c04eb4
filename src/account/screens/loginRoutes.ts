/*
 * Maps the route names of the sign-in pages to their screens and header options. Each screen is
 * wrapped in a function, so the page is looked up only when that function is called.
 */
import {hiddenHeader, themedHeader} from '@/common/navigation/headerStyles';
import {i18nt} from '@/foundation/i18n/i18n';
import {ChooseAreaPage, type ChooseAreaParams} from './ChooseAreaPage';
import {LoginChooseBusinessPage} from './LoginChooseBusinessPage';
import {LoginPage} from './LoginPage';

export const loginRoutes = {
  LoginPage: {
    screen: () => LoginPage,
    options: {headerShown: false, gestureEnabled: false},
  },
  LoginChooseBusinessPage: {
    screen: () => LoginChooseBusinessPage,
    options: hiddenHeader,
  },
  ChooseAreaPage: {
    screen: () => ChooseAreaPage,
    // The back button appears only if the opener passes isCanGoBack. Without params it is missing
    // too, and the swipe back stays off in either case.
    options: ({route}: {route: {params?: Readonly<ChooseAreaParams>}}) => ({
      title: i18nt('area_text1'),
      gestureEnabled: false,
      headerLeft: route.params?.isCanGoBack ? themedHeader.headerLeft : () => null,
    }),
  },
};
