/*
 * Confirms that the password has been changed and leads to the sign-in page. The button runs
 * `signIn`, whose steps follow a fixed order.
 */
import {completePwd} from '@/account/recovery/actions';
import {SuccessMessagePage} from '@/common/forms/SuccessMessagePage';
import {i18nt} from '@/foundation/i18n/i18n';
import {popToAndPushActionByRoot} from '@/foundation/platform/navigation';
import {clearTokens} from '@/foundation/storage/tokens';
import {useAppDispatch} from '@/store/hooks';

/** The last page of the password reset, with a button that opens the sign-in page. */
export function PasswordResultPage() {
  const dispatch = useAppDispatch();

  // The tokens are awaited so that `LoginPage` opens after they have been deleted, not while the
  // old ones are still stored.
  const signIn = async () => {
    dispatch(completePwd());
    await clearTokens();
    popToAndPushActionByRoot('Root', 'LoginPage');
  };

  return (
    <SuccessMessagePage
      picture={require('@/resources/assets/icon_reset_success.png')}
      title={i18nt('forgotpwdthreepage_1')}
      text={i18nt('forgotpwdthreepage_2')}
      buttonTitle={i18nt('forgotpwdthreepage_3')}
      onPress={signIn}
    />
  );
}
