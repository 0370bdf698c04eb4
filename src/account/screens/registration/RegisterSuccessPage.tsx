/*
 * Shows that the registration has succeeded, in words that depend on the account type, and ends
 * the registration when the button is pressed.
 */
import {completeRegister} from '@/account/registration/actions';
import {useEndRegistration} from '@/account/registration/useEndRegistration';
import {SuccessMessagePage} from '@/common/forms/SuccessMessagePage';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {i18nt} from '@/foundation/i18n/i18n';
import {useAppSelector} from '@/store/hooks';

/** The last page of the registration, with a button that opens the sign-in page. */
export function RegisterSuccessPage() {
  const isBusiness = useAppSelector(state => checkAccountIsBusiness(state.registerInfo.accountType));
  // Passes `completeRegister` to the hook, whereas the page for the organisation calls the same
  // hook without an action when the user gives up.
  const signIn = useEndRegistration(completeRegister);

  return (
    <SuccessMessagePage
      picture={require('@/resources/assets/icon_register_success.png')}
      title={i18nt(isBusiness ? 'regsuccesspage_2' : 'regsuccesspage_4')}
      buttonTitle={i18nt('regsuccesspage_3')}
      onPress={signIn}
    />
  );
}
