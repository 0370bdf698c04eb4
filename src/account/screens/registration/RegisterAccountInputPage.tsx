/** Second step: an e-mail address or mobile number, proved by a verification code, and where the account lives. */
import {useEffect, useEffectEvent, useState} from 'react';
import {StyleSheet} from 'react-native';
import {isAreaMissing} from '@/account/area';
import {
  getVerCode,
  setAgreementCheckState,
  setArea,
  setEmail,
  setInputMode,
  setPhone,
  setVerCode,
} from '@/account/registration/actions';
import {moveToDataCentreOf} from '@/account/registration/dataCentreOfCountry';
import {StartAction} from '@/common/effects/startAction';
import {AccountField} from '@/common/forms/AccountField';
import {AccountTabs} from '@/common/forms/AccountTabs';
import {PickerField} from '@/common/forms/PickerField';
import {VerifyCodeField} from '@/common/forms/VerifyCodeField';
import {PostType, usePostBack, type PhonePrefixPost, type PostBack} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import type {VerifyCodeSender} from '@/common/verification/useVerifyCodeSender';
import {Constant} from '@/foundation/config/constant';
import {checkAccountIsBusiness, checkIsDefaultEmailInput} from '@/foundation/enums/accountType';
import {showToast} from '@/foundation/feedback/toast';
import {silently} from '@/foundation/http/silently';
import {i18nt} from '@/foundation/i18n/i18n';
import type {AreaInfo} from '@/foundation/location/areaInfo';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {clearTokens} from '@/foundation/storage/tokens';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {useSave} from '@/store/useSave';
import {ColorPalette} from '@/theme/palette';
import {setFontSize} from '@/theme/screen';
import {SubText} from '@/ui/text/SubText';
import {useRefusal} from '@/ui/useRefusal';
import {AgreementCheckRow} from './AgreementCheckRow';
import {DataCentreField} from './DataCentreField';
import {ModalProtocolTips} from './ModalProtocolTips';
import {RegisterForm} from './RegisterForm';

type Choice = PhonePrefixPost | PostBack<AreaInfo>;

export function RegisterAccountInputPage({navigation, route}: ScreenProps<{post?: Choice} | undefined>) {
  const dispatch = useAppDispatch();
  const typed = useAppSelector(state => state.registerInfo);
  const {accountType, isEmailInput, regArea, isAgreementChecked} = typed;
  const phoneCountry = useAppSelector(state => state.start.countryCodeInfo);
  const dataCentre = useAppSelector(state => state.dataCenter.key);
  const hasChoiceOfDataCentre = useAppSelector(state => state.dataCenter.supportKeyList.length > 1);
  const [country, setCountry] = useState<AreaInfo>();
  const isAreaOpen = useAppSelector(isAreaMissing);
  const [isPlaceAsked, setPlaceAsked] = useState(false);
  const [isAgreementAsked, setAgreementAsked] = useState(false);
  const isBusiness = checkAccountIsBusiness(accountType);
  const {save: prove, isSaving: isProving} = useSave('EFFECT/GO_REG_STEP2');
  const refusal = useRefusal({
    account: isEmailInput ? typed.email : typed.phone,
    verCode: typed.verCode,
  });

  const open = useEffectEvent(async () => {
    dispatch(setInputMode(checkIsDefaultEmailInput()));
    await clearTokens();
    dispatch(StartAction.getCountryCodeInfo(silently));
  });
  useEffect(() => void open(), []);

  // A data centre knows nothing of a code that another one has sent.
  useEffect(() => void dispatch(setVerCode('')), [dispatch, dataCentre]);

  usePostBack<Choice>(route, post => {
    if ('pageName' in post) {
      dispatch(StartAction.saveCountryCodeInfo(post.phonePrefix));
    } else if (post.type === PostType.MODIFY_PERSONAL_COUNTRY) {
      if (!isBusiness && hasChoiceOfDataCentre) dispatch(moveToDataCentreOf(post.curParams.code));
      setCountry(post.curParams);
      setPlaceAsked(false);
      dispatch(setArea(post.curParams.code));
    }
  });

  const switchMode = (isEmail: boolean) => {
    // What was wrong with the address is not wrong with the number.
    refusal.refuse();
    dispatch(setInputMode(isEmail));
  };
  const toggleAgreement = () => {
    setAgreementAsked(false);
    dispatch(setAgreementCheckState(!isAgreementChecked));
  };

  /** The country of a person decides the data centre, a business chooses it. */
  const askForPlace = () => {
    setPlaceAsked(true);
    showToast(i18nt(isBusiness ? 'multi_data_center_modal_title1' : 'area_text_tips'));
  };
  const sendCode: VerifyCodeSender['request'] = (answer, awscInfo) => {
    if (!isAreaOpen) return void dispatch(getVerCode(answer, awscInfo, refusal.refuse));
    askForPlace();
    answer(false);
  };
  const next = () => {
    if (isAreaOpen || (!isBusiness && !regArea)) return askForPlace();
    if (!isAgreementChecked) return setAgreementAsked(true);

    prove({onFault: refusal.refuse}, (isProven, account) => {
      if (!isProven) return;
      if (!account?.isRegistered) navigateByMerge(navigation, 'RegisterUserInfoInputPage');
      else if (isBusiness) navigateByMerge(navigation, 'RegisterBusinessInfoInputPage');
      else showToast(i18nt(isEmailInput ? 'register_tips_19' : 'register_tips_20'));
    });
  };

  return (
    <RegisterForm
      navigation={navigation}
      nextTitle={i18nt('regaccountinputpage_10')}
      isNextActive={typed.isStep1NextEnable}
      isSaving={isProving}
      onNext={next}
    >
      {Constant.IS_NEED_PHONE && <AccountTabs isEmailInput={isEmailInput} onChange={switchMode} />}
      {isBusiness && (
        <SubText t13 color={ColorPalette.textContentColor} style={styles.hint}>
          {i18nt('registry_7')}
        </SubText>
      )}
      {isBusiness && hasChoiceOfDataCentre && (
        <DataCentreField navigation={navigation} isRefused={isPlaceAsked && isAreaOpen} />
      )}
      {!isBusiness && (
        <PickerField
          title={i18nt('area_text_hint')}
          // Going back from the next step empties the registration while this page stays open.
          value={regArea && country?.name}
          isRefused={isPlaceAsked && !regArea}
          onPress={() =>
            navigation.push('CountryListPage', {
              type: PostType.MODIFY_PERSONAL_COUNTRY,
              curParams: regArea ? country : undefined,
              name: i18nt('area_text_hint'),
            })
          }
        />
      )}
      <AccountField
        {...refusal.of('account')}
        account={typed}
        emailTitle={i18nt('regaccountinputpage_3')}
        country={phoneCountry}
        onChangeEmail={email => dispatch(setEmail(email))}
        onChangePhone={phone => dispatch(setPhone(phone))}
        navigation={navigation}
      />
      <VerifyCodeField
        title={i18nt('regaccountinputpage_5')}
        {...refusal.of('verCode')}
        value={typed.verCode}
        onChange={code => dispatch(setVerCode(code))}
        id={`registerVerCode ${dataCentre}`}
        reusable={false}
        beginText={i18nt('regaccountinputpage_6')}
        endText={i18nt('regaccountinputpage_7')}
        isPressEnable={typed.isGetVerCodeBtnEnable && (isEmailInput || Boolean(phoneCountry.phonePrefix))}
        request={sendCode}
      />
      <AgreementCheckRow isChecked={isAgreementChecked} onPress={toggleAgreement} navigation={navigation} />
      <ModalProtocolTips
        isVisible={isAgreementAsked && !isAgreementChecked}
        onAgree={toggleAgreement}
        onRefuse={() => setAgreementAsked(false)}
      />
    </RegisterForm>
  );
}

const styles = StyleSheet.create({hint: {lineHeight: setFontSize(19)}});
