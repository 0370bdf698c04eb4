import {completeRegister} from '@/account/registration/actions';
import {useRegistrationEnd} from '@/account/registration/useRegistrationEnd';
import {FinishedPage} from '@/common/forms/FinishedPage';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {i18nt} from '@/foundation/i18n/i18n';
import {useAppSelector} from '@/store/hooks';

/** The last page of the registration, with a button that opens the sign-in page. */
export function RegisterSuccessPage() {
  const isBusiness = useAppSelector(state => checkAccountIsBusiness(state.registerInfo.accountType));
  const signIn = useRegistrationEnd(completeRegister);

  return (
    <FinishedPage
      picture={require('@/resources/assets/icon_register_success.png')}
      title={i18nt(isBusiness ? 'regsuccesspage_2' : 'regsuccesspage_4')}
      buttonTitle={i18nt('regsuccesspage_3')}
      onPress={signIn}
    />
  );
}
