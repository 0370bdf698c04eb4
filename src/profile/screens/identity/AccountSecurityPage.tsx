/** With what the user signs in, and the ways to take the own data along and to leave for good. */
import type {MessageKey} from '@/catalogue';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {CardPage} from '@/common/screens/CardPage';
import {unlessDemonstration} from '@/common/unlessDemonstration';
import {Constant} from '@/foundation/config/constant';
import {getAccountLogoutIntroduceByLocal} from '@/foundation/config/documents';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {CardButton} from '@/profile/screens/CardButton';
import {wholePhone} from '@/profile/wholePhone';
import type {UserInfo} from '@/store/slices/mine';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {SettingCard} from '@/ui/widgets/SettingCard';
import {SettingItem} from '@/ui/widgets/SettingItem';
import {useFreshUser} from './useFreshUser';

type Page =
  | 'ChangeEmailPage'
  | 'BindPhoneNumberPage'
  | 'BindUserNamePage'
  | 'ChangePasswordPage'
  | 'LogoutTipPage'
  | 'UserInfoExportPage';

type Row = {
  title: MessageKey;
  /** What the user has. A password is not shown. */
  present?: (user: UserInfo) => string | undefined;
  page: Page;
  isOffered?: boolean;
};

const rows: Row[] = [
  {title: 'plant_detail260', present: ({email}) => email, page: 'ChangeEmailPage'},
  {
    title: 'plant_detail259',
    present: user => wholePhone(user) && `+${wholePhone(user)}`,
    page: 'BindPhoneNumberPage',
    isOffered: Constant.IS_NEED_PHONE,
  },
  {title: 'loginpage_6', present: ({username}) => username, page: 'BindUserNamePage'},
  {title: 'reguserinputpage_4', page: 'ChangePasswordPage'},
];

export function AccountSecurityPage({navigation}: ScreenProps) {
  const user = useFreshUser();
  const opening = (page: Page) => unlessDemonstration(() => navigateByMerge(navigation, page));
  return (
    <CardPage>
      <SettingCard>
        {rows
          .filter(({isOffered = true}) => isOffered)
          .map(({title, present, page}) => (
            <SettingItem
              key={page}
              leftTitle={i18nt(title)}
              rightValue={present?.(user)}
              rightHint={present && i18nt('unbind')}
              numberOfLines={2}
              onPress={opening(page)}
            />
          ))}
      </SettingCard>
      {getAccountLogoutIntroduceByLocal() !== '' && (
        <CardButton
          title={i18nt('logout_account')}
          color={ColorPalette.textAlertColor}
          bold
          onPress={opening('LogoutTipPage')}
        />
      )}
      <CardButton
        title={i18nt('personal_info_export')}
        color={ThemePalette.themeColor}
        bold
        onPress={opening('UserInfoExportPage')}
      />
    </CardPage>
  );
}
