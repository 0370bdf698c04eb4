import {useState} from 'react';
import {Keyboard, StyleSheet} from 'react-native';
import {PictureHeading} from '@/common/forms/PictureHeading';
import {StepForm} from '@/common/forms/StepForm';
import {VerifyCodeField} from '@/common/forms/VerifyCodeField';
import {RegRule} from '@/common/rules';
import type {VerifyCodeSenderOptions} from '@/common/verification/useVerifyCodeSender';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {i18nt} from '@/foundation/i18n/i18n';
import accountVerify from '@/resources/assets/icon_account_verify.png';
import {
  REQUEST_CHECK_PASSWORD,
  REQUEST_SEND_EMAIL_VERIFY_CODE,
  REQUEST_SEND_PHONE_VERIFY_CODE,
  REQUEST_USER_LOGOUT_ACCOUNT,
} from '@/store/actionTypes';
import {useAppSelector} from '@/store/hooks';
import {useRequest} from '@/store/useRequest';
import {useSave} from '@/store/useSave';
import {ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {useFieldErrors} from '@/ui/useFieldErrors';
import {DividingLine} from '@/ui/widgets/DividingLine';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {formFieldDefaults, TitleInputField} from '@/ui/widgets/TitleInputField';
import {getVerificationContacts} from './getVerificationContacts';
import {ReadOnlyContact} from './ReadOnlyContact';

const captchaPurpose = ApiConfig.OAUTH.CAPTCHA_PURPOSE_CONFIRM_CODE;

/** With this error handler, the user sees the reason that the service has sent, such as an expired code. */
const showServiceReason = () => false;

/** Deletes the account after checking the password and a verification code. */
export function VerificationForm() {
  const user = useAppSelector(state => state.mine.userInfo);
  const [preferredContact, alternativeContact] = getVerificationContacts(user);
  const [usesAlternative, setUsesAlternative] = useState(false);
  const contact = (usesAlternative && alternativeContact) || preferredContact;
  const otherContact = contact === preferredContact ? alternativeContact : preferredContact;

  const [password, setPassword] = useState('');
  const [captcha, setCaptcha] = useState('');
  const fieldErrors = useFieldErrors({password});
  const request = useRequest();
  const check = useSave(REQUEST_CHECK_PASSWORD);
  const cancellation = useSave(REQUEST_USER_LOGOUT_ACCOUNT);

  const sendCode: VerifyCodeSenderOptions['request'] = (onResult, awscInfo) => {
    Keyboard.dismiss();
    const params = {captchaPurpose, awscInfo};
    const {identifier} = contact;
    if (contact.isEmail) request(REQUEST_SEND_EMAIL_VERIFY_CODE, {email: identifier, ...params}, onResult);
    else request(REQUEST_SEND_PHONE_VERIFY_CODE, {phone: identifier, ...params}, onResult);
  };
  const switchContact = () => {
    setUsesAlternative(!usesAlternative);
    // A code is only valid for the contact that it was sent to.
    setCaptcha('');
  };
  const cancelAccount = () =>
    cancellation.save({
      userId: user.id ?? '',
      captcha,
      identifier: contact.identifier,
      identityType: contact.identityType,
      errorHandler: showServiceReason,
      isShowLoading: true,
    });
  const verifyAndCancel = () =>
    check.save({password, isShowLoading: true}, (_, isCorrect) => {
      if (isCorrect) cancelAccount();
      else if (isCorrect === false)
        fieldErrors.showErrorWithToast({
          field: 'password',
          message: i18nt('logout_account_password_incorrect'),
        });
    });

  const isSaving = check.isSaving || cancellation.isSaving;
  const isFilledIn = RegRule.password.test(password) && captcha !== '';
  const sendText = i18nt('logout_account_send_verify_code');
  return (
    <StepForm
      nextTitle={i18nt('plant13')}
      isNextActive={isFilledIn && !isSaving}
      isSaving={isSaving}
      onNext={verifyAndCancel}
    >
      <PictureHeading
        picture={accountVerify}
        title={i18nt('logout_account_verify_title')}
        text={i18nt('logout_account_allow_tip')}
      />
      <DividingLine />
      <TitleInputField
        {...formFieldDefaults}
        title={i18nt('reguserinputpage_4')}
        placeholder={i18nt('logout_account_hint_password')}
        secureTextEntry
        autoComplete="current-password"
        {...fieldErrors.getFieldProps('password')}
        value={password}
        onChangeText={setPassword}
      />
      <ReadOnlyContact title={i18nt(contact.title)} contact={contact.displayText} />
      <VerifyCodeField
        title={i18nt('forgotpwdonepage_5')}
        placeholder={i18nt('logout_account_hint_verify_code')}
        value={captcha}
        onChange={setCaptcha}
        id="cancelVerCode"
        reusable={false}
        beginText={sendText}
        endText={sendText}
        request={sendCode}
      />
      {otherContact && (
        <SubTouchableOpacity onPress={switchContact} style={styles.otherContact}>
          <Icon name="qiehuanjiaose" size={scaleSize(16)} color={ThemePalette.themeColor} />
          <SubText t14 theme style={styles.shrinking}>
            {i18nt(otherContact.switchTitle)}
          </SubText>
        </SubTouchableOpacity>
      )}
    </StepForm>
  );
}

const styles = StyleSheet.create({
  otherContact: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    columnGap: spacing.s8,
    minHeight: touchTarget,
    marginVertical: -spacing.s8,
  },
  shrinking: {flexShrink: 1},
});
