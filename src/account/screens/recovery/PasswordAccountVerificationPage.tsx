/** First step: a verification code shows that the account is the user's. */
import {useEffect, useEffectEvent} from 'react';
import {StyleSheet} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {StartAction} from '@/common/effects/startAction';
import {usePostBack, type PhonePrefixPost} from '@/common/postBack';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {Constant} from '@/foundation/config/constant';
import {checkIsDefaultEmailInput} from '@/foundation/enums/accountType';
import {showToast} from '@/foundation/feedback/toast';
import {silently} from '@/foundation/http/silently';
import {i18nt} from '@/foundation/i18n/i18n';
import {touchTarget} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {VerifyCodeButton} from '../../verification/VerifyCodeButton';
import {TitleInputField} from '../TitleInputField';
import {accountProblem} from './accountProblem';
import {clearTokens} from './clearTokens';
import {CountryChip} from './CountryChip';
import {
  getVerCode,
  goStep2,
  resetPwdInfo,
  setEmail,
  setInputMode,
  setPhone,
  setVerCode,
} from './forgotPasswordActions';
import {goOn} from './goOn';
import {RecoveryForm} from './RecoveryForm';
import {useLeaving} from './useLeaving';

const {IS_NEED_PHONE, INPUT} = Constant;

type Params = {onResultCallback?: () => void; post?: PhonePrefixPost} | undefined;

export function PasswordAccountVerificationPage({navigation, route}: ScreenProps<Params>) {
  const dispatch = useAppDispatch();
  const typed = useAppSelector(state => state.forgotPwdInfo);
  const country = useAppSelector(state => state.start.countryCodeInfo);

  const open = useEffectEvent(() => {
    void clearTokens();
    dispatch(setInputMode(checkIsDefaultEmailInput()));
    if (!country.countryCode) {
      dispatch(StartAction.getCountryCodeInfo(silently.errorHandler, silently.fetchErrorHandler));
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

  /** Shows what is wrong with the account, or goes on. */
  const withAccount = (work: () => void) => {
    const problem = accountProblem(typed, country);
    if (problem) showToast(i18nt(problem));
    else work();
  };

  const next = () =>
    withAccount(() => {
      if (!typed.verCode) return showToast(i18nt('forgot_pwd_tips_5'));
      dispatch(goStep2(() => goOn(navigation, 'PasswordAuthentificationPage')));
    });

  return (
    <RecoveryForm title={i18nt('forgotpwdonepage_2')} nextTitle={i18nt('forgotpwdonepage_10')} onNext={next}>
      {typed.isEmailInput ? (
        <TitleInputField
          key="email"
          title={i18nt('forgotpwdonepage_3')}
          placeholder={i18nt('registry_8')}
          autoHide={false}
          value={typed.email}
          maxLength={INPUT.TEXT_LENGTH_MAX}
          onChangeText={text => dispatch(setEmail(text))}
        />
      ) : (
        <TitleInputField
          key="phone"
          title={i18nt('plant_detail259')}
          placeholder={i18nt('registry_8')}
          autoHide={false}
          keyboardType="number-pad"
          value={typed.phone}
          maxLength={INPUT.TEXT_LENGTH_MAX}
          onChangeText={text => dispatch(setPhone(text))}
          leftItem={
            country.countryCode && (
              <CountryChip
                country={country}
                onPress={() => navigation.push('PhoneAreaCodeListPage', country)}
              />
            )
          }
        />
      )}
      <TitleInputField
        title={i18nt('forgotpwdonepage_5')}
        placeholder={i18nt('registry_8')}
        autoHide={false}
        keyboardType="number-pad"
        value={typed.verCode}
        maxLength={INPUT.TEXT_VER_CODE_LENGTH_MAX}
        onChangeText={text => dispatch(setVerCode(text))}
        rightItem={
          <VerifyCodeButton
            id="resetVerCode"
            beginText={i18nt('forgotpwdonepage_6')}
            endText={i18nt('forgotpwdonepage_7')}
            isPressEnable={typed.isGetVerCodeBtnEnable}
            request={(answer, awscInfo) => withAccount(() => dispatch(getVerCode(answer, awscInfo)))}
            onCodeKnown={code => dispatch(setVerCode(code))}
          />
        }
      />
      {IS_NEED_PHONE && (
        <SubTouchableOpacity onPress={() => dispatch(setInputMode(!typed.isEmailInput))} style={styles.mode}>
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
