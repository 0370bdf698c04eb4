/*
 * Asks for an account and a verification code, and opens the next page of the password reset once
 * the code is accepted. The input lives in the store under forgotPwdInfo and the calling code
 * under start, so the fields dispatch their changes and nothing is kept locally. The same account
 * check runs before a code is requested and before the page moves on. Stored tokens are cleared on
 * opening and on leaving.
 */
import {useEffect, useEffectEvent} from 'react';
import {StyleSheet} from 'react-native';
import {
  getVerCode,
  resetPwdInfo,
  setEmail,
  setInputMode,
  setPhone,
  setVerCode,
} from '@/account/recovery/actions';
import {findAccountErrorKey} from '@/account/recovery/findAccountErrorKey';
import type {MessageKey} from '@/catalogue';
import {StartAction} from '@/common/effects/startAction';
import {AccountField} from '@/common/forms/AccountField';
import {VerifyCodeField} from '@/common/forms/VerifyCodeField';
import {type PhonePrefixPost, usePostBack} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {useOnLeave} from '@/common/navigation/useOnLeave';
import {Constant} from '@/foundation/config/constant';
import {checkIsDefaultEmailInput} from '@/foundation/enums/accountType';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {clearTokens} from '@/foundation/storage/tokens';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {useSave} from '@/store/useSave';
import {touchTarget} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {useFieldErrors} from '@/ui/useFieldErrors';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {PasswordResetForm} from './PasswordResetForm';

type Params = {onResultCallback?: () => void; post?: PhonePrefixPost} | undefined;

/** The first page of the password reset: the account and a verification code. */
export function PasswordAccountVerificationPage({navigation, route}: ScreenProps<Params>) {
  const dispatch = useAppDispatch();
  const input = useAppSelector(state => state.forgotPwdInfo);
  const country = useAppSelector(state => state.start.countryCodeInfo);
  const {save: verify, isSaving: isVerifying} = useSave('EFFECT/GO_F_PWD_STEP2');

  const fieldErrors = useFieldErrors({
    account: input.isEmailInput ? input.email : input.phone,
    verCode: input.verCode,
  });
  const showError = (field: 'account' | 'verCode', messageKey: MessageKey) =>
    fieldErrors.showErrorWithToast({field, message: i18nt(messageKey)});

  // Runs once on mounting. The calling code is requested only if the store has no country yet, so
  // an earlier selection is not overwritten.
  const open = useEffectEvent(() => {
    void clearTokens();
    dispatch(setInputMode(checkIsDefaultEmailInput()));
    if (!country.countryCode) {
      dispatch(StartAction.getCountryCodeInfo(withoutErrorMessages));
    }
  });
  // As an effect event, this calls the callback of the latest params when the page unmounts,
  // although the effect below runs only once.
  const close = useEffectEvent(() => route.params?.onResultCallback?.());
  useEffect(() => {
    open();
    return () => close();
  }, []);

  // The store outlives the page, so without this reset the account and code would still be there
  // on the next visit.
  useOnLeave(navigation, () => {
    void clearTokens();
    dispatch(resetPwdInfo());
  });
  // Other pages may post results to this route as well, so the name of the sender is checked
  // before the calling code is saved.
  usePostBack<PhonePrefixPost>({params: route.params}, ({pageName, phonePrefix}) => {
    if (pageName === 'PhoneAreaCodeListPage') dispatch(StartAction.saveCountryCodeInfo(phonePrefix));
  });

  const switchMode = () => {
    // Clear the errors, because an error in the e-mail address does not apply to the mobile number.
    fieldErrors.showErrors();
    dispatch(setInputMode(!input.isEmailInput));
  };

  /** Returns whether the account is valid, and shows the error if it is not. */
  const validateAccount = () => {
    // The calling code is not part of the input and has to be added for the check. A missing one
    // is passed as an empty string. No returned key means that the account is valid.
    const messageKey = findAccountErrorKey({...input, phonePrefix: country.phonePrefix ?? ''});
    if (messageKey) showError('account', messageKey);
    return !messageKey;
  };

  // Checks the account first and stops at the first problem, so one error is shown at a time. An
  // empty code is caught here; whether a code is correct is known only after verify, and a failed
  // verification leaves the user on this page.
  const next = () => {
    if (!validateAccount()) return;
    if (!input.verCode) return showError('verCode', 'forgot_pwd_tips_5');
    verify({}, isVerified => isVerified && navigateByMerge(navigation, 'PasswordAuthentificationPage'));
  };

  // A code can be requested for a mobile number only once its calling code is known: with
  // isEmailInput false and no phonePrefix, the button stays disabled. If the account turns out to
  // be invalid, callback(false) still answers the field, so it is not left waiting for a request
  // that was never sent.
  return (
    <PasswordResetForm
      title={i18nt('forgotpwdonepage_2')}
      nextTitle={i18nt('forgotpwdonepage_10')}
      isSaving={isVerifying}
      onNext={next}
    >
      <AccountField
        {...fieldErrors.getFieldProps('account')}
        account={input}
        emailTitle={i18nt('forgotpwdonepage_3')}
        country={country}
        onChangeEmail={email => dispatch(setEmail(email))}
        onChangePhone={phone => dispatch(setPhone(phone))}
        navigation={navigation}
      />
      <VerifyCodeField
        title={i18nt('forgotpwdonepage_5')}
        {...fieldErrors.getFieldProps('verCode')}
        value={input.verCode}
        onChange={code => dispatch(setVerCode(code))}
        id="resetVerCode"
        beginText={i18nt('forgotpwdonepage_6')}
        endText={i18nt('forgotpwdonepage_7')}
        isPressEnable={input.isGetVerCodeBtnEnable && (input.isEmailInput || Boolean(country.phonePrefix))}
        request={(callback, awscInfo) =>
          validateAccount() ? dispatch(getVerCode(callback, awscInfo)) : callback(false)
        }
      />
      {Constant.IS_NEED_PHONE && (
        <SubTouchableOpacity onPress={switchMode} style={styles.mode}>
          <SubText t14 theme>
            {i18nt(input.isEmailInput ? 'forgotpwdonepage_8' : 'forgotpwdonepage_9')}
          </SubText>
        </SubTouchableOpacity>
      )}
    </PasswordResetForm>
  );
}

/**
 * Aligning to the start keeps the pressable area as wide as its text instead of the whole row,
 * while the minimum height keeps it easy to hit.
 */
const styles = StyleSheet.create({
  mode: {alignSelf: 'flex-start', justifyContent: 'center', minHeight: touchTarget},
});
