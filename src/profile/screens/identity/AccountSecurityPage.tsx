/*
 * Turns the table `rows` into a list in which each row shows its current value and opens the page
 * that edits it. The values are read from the user in the store, which is requested again at each
 * focus, so an edit made on one of those pages shows up on return. The buttons below the list open
 * their pages through the same handler as the rows.
 */
import type {MessageKey} from '@/catalogue';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {CardPage} from '@/common/screens/CardPage';
import {unlessDemoAccount} from '@/common/unlessDemoAccount';
import {Constant} from '@/foundation/config/constant';
import {getAccountLogoutIntroduceByLocal} from '@/foundation/config/documents';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {getFullPhoneNumber} from '@/profile/getFullPhoneNumber';
import {CardButton} from '@/profile/screens/CardButton';
import type {UserInfo} from '@/store/slices/mine';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {SettingCard} from '@/ui/widgets/SettingCard';
import {SettingItem} from '@/ui/widgets/SettingItem';
import {useUpToDateUser} from './useUpToDateUser';

/**
 * Limits the targets to known pages, so a misspelt name in `rows` or in a button is a type error.
 */
type Page =
  | 'ChangeEmailPage'
  | 'BindPhoneNumberPage'
  | 'BindUserNamePage'
  | 'ChangePasswordPage'
  | 'LogoutTipPage'
  | 'UserInfoExportPage';

/**
 * Describes one setting. To add another, extend `Page` and put an entry into `rows`; the rendering
 * code can stay as it is.
 */
type Row = {
  title: MessageKey;
  /** Returns the current value. Not defined for the password, which is never shown. */
  getValue?: (user: UserInfo) => string | undefined;
  /**
   * Also the React key of the row, so two rows must not open the same page.
   */
  page: Page;
  /**
   * Counts as true if left out, because the filter sets that default. Only an explicit `false`
   * hides the row.
   */
  isAvailable?: boolean;
};

/**
 * The order here is the order on the screen. The table is built once, when the module loads, so it
 * holds message keys, which are translated during rendering and follow the current language.
 */
const rows: Row[] = [
  {title: 'plant_detail260', getValue: ({email}) => email, page: 'ChangeEmailPage'},
  {
    title: 'plant_detail259',
    // The plus sign is added only if there is a number: `491701` becomes `+491701`, while a
    // missing number is passed on as it is, so no lone plus appears.
    getValue: user => getFullPhoneNumber(user) && `+${getFullPhoneNumber(user)}`,
    page: 'BindPhoneNumberPage',
    isAvailable: Constant.IS_NEED_PHONE,
  },
  {title: 'loginpage_6', getValue: ({username}) => username, page: 'BindUserNamePage'},
  {title: 'reguserinputpage_4', page: 'ChangePasswordPage'},
];

/**
 * Lists what the user can sign in with, and opens the pages that change it. Also opens the pages that export the
 * personal data and delete the account.
 */
export function AccountSecurityPage({navigation}: ScreenProps) {
  const user = useUpToDateUser();
  // Returns a handler instead of navigating at once, since it is called during rendering. New
  // buttons should use it too, so that `unlessDemoAccount` applies to them.
  const createOpenHandler = (page: Page) => unlessDemoAccount(() => navigateByMerge(navigation, page));
  return (
    <CardPage>
      <SettingCard>
        {rows
          .filter(({isAvailable = true}) => isAvailable)
          .map(({title, getValue, page}) => (
            <SettingItem
              key={page}
              leftTitle={i18nt(title)}
              rightValue={getValue?.(user)}
              rightHint={getValue && i18nt('unbind')}
              numberOfLines={2}
              onPress={createOpenHandler(page)}
            />
          ))}
      </SettingCard>
      {getAccountLogoutIntroduceByLocal() !== '' && (
        <CardButton
          title={i18nt('logout_account')}
          color={ColorPalette.textAlertColor}
          bold
          onPress={createOpenHandler('LogoutTipPage')}
        />
      )}
      <CardButton
        title={i18nt('personal_info_export')}
        color={ThemePalette.themeColor}
        bold
        onPress={createOpenHandler('UserInfoExportPage')}
      />
    </CardPage>
  );
}
