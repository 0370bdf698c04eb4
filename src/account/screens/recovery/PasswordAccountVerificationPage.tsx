/** First step: a verification code shows that the account is the user's. */
import {useEffect, useEffectEvent} from 'react';
import {StyleSheet} from 'react-native';
import {findAccountFault} from '@/account/recovery/accountFault';
import {
  getVerCode,
  resetPwdInfo,
  setEmail,
  setInputMode,
  setPhone,
  setVerCode,
} from '@/account/recovery/actions';
import type {MessageKey} from '@/catalogue';
import {StartAction} from '@/common/effects/startAction';
import {AccountField} from '@/common/forms/AccountField';
import {VerifyCodeField} from '@/common/forms/VerifyCodeField';
import {usePostBack, type PhonePrefixPost} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {useLeaving} from '@/common/navigation/useLeaving';
import {Constant} from '@/foundation/config/constant';
import {checkIsDefaultEmailInput} from '@/foundation/enums/accountType';
import {silently} from '@/foundation/http/silently';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {clearTokens} from '@/foundation/storage/tokens';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {useSave} from '@/store/useSave';
import {touchTarget} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {useRefusal} from '@/ui/useRefusal';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {RecoveryForm} from './RecoveryForm';

type Params = {onResultCallback?: () => void; post?: PhonePrefixPost} | undefined;

export function PasswordAccountVerificationPage({navigation, route}: ScreenProps<Params>) {
  const dispatch = useAppDispatch();
  const typed = useAppSelector(state => state.forgotPwdInfo);
  const country = useAppSelector(state => state.start.countryCodeInfo);
  const {save: prove, isSaving: isProving} = useSave('EFFECT/GO_F_PWD_STEP2');

  const refusal = useRefusal({
    account: typed.isEmailInput ? typed.email : typed.phone,
    verCode: typed.verCode,
  });
  const refuse = (field: 'account' | 'verCode', fault: MessageKey) =>
    refusal.explain({field, message: i18nt(fault)});

  const open = useEffectEvent(() => {
    void clearTokens();
    dispatch(setInputMode(checkIsDefaultEmailInput()));
    if (!country.countryCode) {
      dispatch(StartAction.getCountryCodeInfo(silently));
    }
  });
  const close = useEffectEvent(() => route.params?.onResultCallback?.());
  useEffect(() => {
    open();
    return () => close();
  }, []);

  useLeaving(navigation, () => {
    void clearTokens();
    dispatch(resetPwdInfo());
  });
  usePostBack<PhonePrefixPost>({params: route.params}, ({pageName, phonePrefix}) => {
    if (pageName === 'PhoneAreaCodeListPage') dispatch(StartAction.saveCountryCodeInfo(phonePrefix));
  });

  const switchMode = () => {
    // What was wrong with the address is not wrong with the number.
    refusal.refuse();
    dispatch(setInputMode(!typed.isEmailInput));
  };

  /** Shows what is wrong with the account, if anything. */
  const isAccountFit = () => {
    const fault = findAccountFault({...typed, phonePrefix: country.phonePrefix ?? ''});
    if (fault) refuse('account', fault);
    return !fault;
  };

  const next = () => {
    if (!isAccountFit()) return;
    if (!typed.verCode) return refuse('verCode', 'forgot_pwd_tips_5');
    prove({}, isProven => isProven && navigateByMerge(navigation, 'PasswordAuthentificationPage'));
  };

  return (
    <RecoveryForm
      title={i18nt('forgotpwdonepage_2')}
      nextTitle={i18nt('forgotpwdonepage_10')}
      isSaving={isProving}
      onNext={next}
    >
      <AccountField
        {...refusal.of('account')}
        account={typed}
        emailTitle={i18nt('forgotpwdonepage_3')}
        country={country}
        onChangeEmail={email => dispatch(setEmail(email))}
        onChangePhone={phone => dispatch(setPhone(phone))}
        navigation={navigation}
      />
      <VerifyCodeField
        title={i18nt('forgotpwdonepage_5')}
        {...refusal.of('verCode')}
        value={typed.verCode}
        onChange={code => dispatch(setVerCode(code))}
        id="resetVerCode"
        beginText={i18nt('forgotpwdonepage_6')}
        endText={i18nt('forgotpwdonepage_7')}
        isPressEnable={typed.isGetVerCodeBtnEnable && (typed.isEmailInput || Boolean(country.phonePrefix))}
        request={(answer, awscInfo) =>
          isAccountFit() ? dispatch(getVerCode(answer, awscInfo)) : answer(false)
        }
      />
      {Constant.IS_NEED_PHONE && (
        <SubTouchableOpacity onPress={switchMode} style={styles.mode}>
          <SubText t14 theme>
            {i18nt(typed.isEmailInput ? 'forgotpwdonepage_8' : 'forgotpwdonepage_9')}
          </SubText>
        </SubTouchableOpacity>
      )}
    </RecoveryForm>
  );
}

const styles = StyleSheet.create({
  mode: {alignSelf: 'flex-start', justifyContent: 'center', minHeight: touchTarget},
});
