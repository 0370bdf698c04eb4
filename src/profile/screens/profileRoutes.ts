/** The pages of the user's own area. */
import {betweenWords, borderedHeader} from '@/common/navigation/headerStyles';
import {i18nt} from '@/foundation/i18n/i18n';
import {ChangePasswordPage} from './ChangePasswordPage';
import {SwitchAccountTypePage} from './SwitchAccountTypePage';

export const profileRoutes = {
  ChangePasswordPage: {
    screen: () => ChangePasswordPage,
    options: () => ({...borderedHeader, ...betweenWords, title: i18nt('change_password')}),
  },
  SwitchAccountTypePage: {
    screen: () => SwitchAccountTypePage,
    options: () => ({title: i18nt('minepage_10')}),
  },
};
