/*
 * Collects the account, its code, the place and the consent, and has the service verify them
 * before the next page opens. Most input lives in `registerInfo`, while the data centre and the
 * phone prefix come from other slices. Places chosen on other pages return through `usePostBack`,
 * which writes them to the store. A new data centre empties the code, so the place should be
 * settled before a code is requested. `sendCode` and `next` both check this and share
 * `promptForPlace`.
 */
import {useEffect, useEffectEvent, useState} from 'react';
import {StyleSheet} from 'react-native';
import {isAreaSelectionRequired} from '@/account/areaSelectors';
import {
  getVerCode,
  setAgreementCheckState,
  setArea,
  setEmail,
  setInputMode,
  setPhone,
  setVerCode,
} from '@/account/registration/actions';
import {selectDataCenterOfCountry} from '@/account/registration/selectDataCenterOfCountry';
import {StartAction} from '@/common/effects/startAction';
import {AccountField} from '@/common/forms/AccountField';
import {EmailOrPhoneTabs} from '@/common/forms/EmailOrPhoneTabs';
import {PickerField} from '@/common/forms/PickerField';
import {VerifyCodeField} from '@/common/forms/VerifyCodeField';
import {type PhonePrefixPost, type PostBack, PostType, usePostBack} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import type {VerifyCodeSenderOptions} from '@/common/verification/useVerifyCodeSender';
import {Constant} from '@/foundation/config/constant';
import {checkAccountIsBusiness, checkIsDefaultEmailInput} from '@/foundation/enums/accountType';
import {showToast} from '@/foundation/feedback/toast';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import {i18nt} from '@/foundation/i18n/i18n';
import type {AreaInfo} from '@/foundation/location/areaInfo';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {clearTokens} from '@/foundation/storage/tokens';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {useSave} from '@/store/useSave';
import {ColorPalette} from '@/theme/palette';
import {setFontSize} from '@/theme/screen';
import {SubText} from '@/ui/text/SubText';
import {useFieldErrors} from '@/ui/useFieldErrors';
import {AgreementCheckRow} from './AgreementCheckRow';
import {DataCenterField} from './DataCenterField';
import {ModalProtocolTips} from './ModalProtocolTips';
import {RegisterForm} from './RegisterForm';

/**
 * The two results that can come back to this page. `pageName` exists just in the phone prefix,
 * which is how the handler tells them apart.
 */
type Selection = PhonePrefixPost | PostBack<AreaInfo>;

/**
 * The second page of the registration: an e-mail address or mobile number with a verification code, and the country of
 * a personal account or the data centre of a business account.
 */
export function RegisterAccountInputPage({navigation, route}: ScreenProps<{post?: Selection} | undefined>) {
  const dispatch = useAppDispatch();
  const input = useAppSelector(state => state.registerInfo);
  const {accountType, isEmailInput, regArea, isAgreementChecked} = input;
  const phoneCountry = useAppSelector(state => state.start.countryCodeInfo);
  const dataCenterKey = useAppSelector(state => state.dataCenter.key);
  const hasSeveralDataCenters = useAppSelector(state => state.dataCenter.supportKeyList.length > 1);
  // The store keeps just the code of the area, in `regArea`. The whole `AreaInfo` is needed here
  // for its name, and to show the current choice in the list.
  const [country, setCountry] = useState<AreaInfo>();
  const isAreaRequired = useAppSelector(isAreaSelectionRequired);
  // Set once the user has tried to go on without a place. Until then an empty place field is not
  // marked as invalid.
  const [isPlaceChecked, setPlaceChecked] = useState(false);
  const [isAgreementPromptOpen, setAgreementPromptOpen] = useState(false);
  const isBusiness = checkAccountIsBusiness(accountType);
  const {save: verify, isSaving: isVerifying} = useSave('EFFECT/GO_REG_STEP2');
  // `account` follows the mode, so one error key serves both the address and the number.
  const fieldErrors = useFieldErrors({
    account: isEmailInput ? input.email : input.phone,
    verCode: input.verCode,
  });

  // An effect event reads current values without being a dependency, so the effect below can run
  // on mount alone. The tokens are awaited first, so that the request for the country starts after
  // they are gone.
  const open = useEffectEvent(async () => {
    dispatch(setInputMode(checkIsDefaultEmailInput()));
    await clearTokens();
    dispatch(StartAction.getCountryCodeInfo(withoutErrorMessages));
  });
  // `void` discards the promise, because React takes what an effect returns as its cleanup
  // function.
  useEffect(() => void open(), []);

  // A verification code is only valid in the data centre that has sent it.
  useEffect(() => void dispatch(setVerCode('')), [dispatch, dataCenterKey]);

  usePostBack<Selection>(route, post => {
    if ('pageName' in post) {
      dispatch(StartAction.saveCountryCodeInfo(post.phonePrefix));
    } else if (post.type === PostType.MODIFY_PERSONAL_COUNTRY) {
      // A personal account has no data centre field, so the country selects the centre. With a
      // single centre there is nothing to select.
      if (!isBusiness && hasSeveralDataCenters) dispatch(selectDataCenterOfCountry(post.curParams.code));
      // The local country and the stored code must be set together, because the field shows the
      // name just while `regArea` is filled.
      setCountry(post.curParams);
      setPlaceChecked(false);
      dispatch(setArea(post.curParams.code));
    }
  });

  const switchMode = (isEmail: boolean) => {
    // Clear the errors, because an error in the e-mail address does not apply to the mobile number.
    fieldErrors.showErrors();
    // The address and the number are separate values in the store.
    dispatch(setInputMode(isEmail));
  };
  // Used by the checkbox and by the dialog's accept button. The dialog is visible just while the
  // box is unchecked, so accepting there turns false into true.
  const toggleAgreement = () => {
    setAgreementPromptOpen(false);
    dispatch(setAgreementCheckState(!isAgreementChecked));
  };

  /** Prompts the user to select a data centre or, for a personal account, the country that determines it. */
  const promptForPlace = () => {
    // Marks the field as well as showing the message, so the user still sees what is needed after
    // the toast has gone.
    setPlaceChecked(true);
    showToast(i18nt(isBusiness ? 'multi_data_center_modal_title1' : 'area_text_tips'));
  };
  // The place comes first, because it determines which data centre sends the code. If it is
  // missing, `callback(false)` answers the sender without a request.
  const sendCode: VerifyCodeSenderOptions['request'] = (callback, awscInfo) => {
    if (!isAreaRequired) return void dispatch(getVerCode(callback, awscInfo, fieldErrors.showErrors));
    promptForPlace();
    callback(false);
  };
  const next = () => {
    // The second condition concerns personal accounts: even if `isAreaRequired` is false, an empty
    // `regArea` stops them here.
    if (isAreaRequired || (!isBusiness && !regArea)) return promptForPlace();
    // Checked after the place, so the user meets one prompt at a time. Accepting in the dialog
    // checks the box but does not go on; "Next" has to be pressed again.
    if (!isAgreementChecked) return setAgreementPromptOpen(true);

    // A verified account leads to one of three results. A new one goes on to the name and
    // password. A registered one goes straight to the business form if a business is being
    // registered, and otherwise stays here with a message.
    verify({onFieldError: fieldErrors.showErrors}, (isVerified, account) => {
      if (!isVerified) return;
      // A missing `account` counts as not registered, because `account?.isRegistered` is then
      // undefined.
      if (!account?.isRegistered) navigateByMerge(navigation, 'RegisterUserInfoInputPage');
      else if (isBusiness) navigateByMerge(navigation, 'RegisterBusinessInfoInputPage');
      else showToast(i18nt(isEmailInput ? 'register_tips_19' : 'register_tips_20'));
    });
  };

  // The `id` of the code field contains the data centre, so a change of centre gives the sender a
  // different id. A mobile number also needs a phone prefix before a code can be requested; an
  // e-mail address does not.
  return (
    <RegisterForm
      navigation={navigation}
      nextTitle={i18nt('regaccountinputpage_10')}
      isNextActive={input.isStep1NextEnable}
      isSaving={isVerifying}
      onNext={next}
    >
      {Constant.IS_NEED_PHONE && <EmailOrPhoneTabs isEmailInput={isEmailInput} onChange={switchMode} />}
      {isBusiness && (
        <SubText t13 color={ColorPalette.textContentColor} style={styles.hint}>
          {i18nt('registry_7')}
        </SubText>
      )}
      {isBusiness && hasSeveralDataCenters && (
        <DataCenterField navigation={navigation} isInvalid={isPlaceChecked && isAreaRequired} />
      )}
      {!isBusiness && (
        <PickerField
          title={i18nt('area_text_hint')}
          // Going back from the next page clears `regArea`, but not the local state `country`.
          value={regArea && country?.name}
          isInvalid={isPlaceChecked && !regArea}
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
        {...fieldErrors.getFieldProps('account')}
        account={input}
        emailTitle={i18nt('regaccountinputpage_3')}
        country={phoneCountry}
        onChangeEmail={email => dispatch(setEmail(email))}
        onChangePhone={phone => dispatch(setPhone(phone))}
        navigation={navigation}
      />
      <VerifyCodeField
        title={i18nt('regaccountinputpage_5')}
        {...fieldErrors.getFieldProps('verCode')}
        value={input.verCode}
        onChange={code => dispatch(setVerCode(code))}
        id={`registerVerCode ${dataCenterKey}`}
        reusable={false}
        beginText={i18nt('regaccountinputpage_6')}
        endText={i18nt('regaccountinputpage_7')}
        isPressEnable={input.isGetVerCodeBtnEnable && (isEmailInput || Boolean(phoneCountry.phonePrefix))}
        request={sendCode}
      />
      <AgreementCheckRow isChecked={isAgreementChecked} onPress={toggleAgreement} navigation={navigation} />
      <ModalProtocolTips
        isVisible={isAgreementPromptOpen && !isAgreementChecked}
        onAgree={toggleAgreement}
        onRefuse={() => setAgreementPromptOpen(false)}
      />
    </RegisterForm>
  );
}

/**
 * The line height goes through `setFontSize`, as the font sizes of the headings do.
 */
const styles = StyleSheet.create({hint: {lineHeight: setFontSize(19)}});
