/** The password and a code, which prove that the owner of the account cancels it. */
import {useState} from 'react';
import {Keyboard, StyleSheet} from 'react-native';
import {PictureHeading} from '@/common/forms/PictureHeading';
import {StepForm} from '@/common/forms/StepForm';
import {VerifyCodeField} from '@/common/forms/VerifyCodeField';
import {RegRule} from '@/common/rules';
import type {VerifyCodeSender} from '@/common/verification/useVerifyCodeSender';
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
import {useAsk} from '@/store/useAsk';
import {useSave} from '@/store/useSave';
import {ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {useRefusal} from '@/ui/useRefusal';
import {DividingLine} from '@/ui/widgets/DividingLine';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {formField, TitleInputField} from '@/ui/widgets/TitleInputField';
import {KnownContact} from './KnownContact';
import {provenContacts} from './provenContacts';

const captchaPurpose = ApiConfig.OAUTH.CAPTCHA_PURPOSE_CONFIRM_CODE;

/** The client then gives the service's own reason, such as a code that is too old. */
const leaveToClient = () => false;

export function VerificationForm() {
  const user = useAppSelector(state => state.mine.userInfo);
  const [usual, other] = provenContacts(user);
  const [isOtherWanted, setOtherWanted] = useState(false);
  const contact = (isOtherWanted && other) || usual;
  const offered = contact === usual ? other : usual;

  const [password, setPassword] = useState('');
  const [captcha, setCaptcha] = useState('');
  const refusal = useRefusal({password});
  const ask = useAsk();
  const check = useSave(REQUEST_CHECK_PASSWORD);
  const cancellation = useSave(REQUEST_USER_LOGOUT_ACCOUNT);

  const sendCode: VerifyCodeSender['request'] = (answer, awscInfo) => {
    Keyboard.dismiss();
    const order = {captchaPurpose, awscInfo};
    const {identifier} = contact;
    if (contact.isEmail) ask(REQUEST_SEND_EMAIL_VERIFY_CODE, {email: identifier, ...order}, answer);
    else ask(REQUEST_SEND_PHONE_VERIFY_CODE, {phone: identifier, ...order}, answer);
  };
  const changeContact = () => {
    setOtherWanted(!isOtherWanted);
    // A code proves only the contact that it went to.
    setCaptcha('');
  };
  const cancelAccount = () =>
    cancellation.save({
      userId: user.id ?? '',
      captcha,
      identifier: contact.identifier,
      identityType: contact.identityType,
      errorHandler: leaveToClient,
      isShowLoading: true,
    });
  const complete = () =>
    check.save({password, isShowLoading: true}, (_, isRight) => {
      if (isRight) cancelAccount();
      else if (isRight === false)
        refusal.explain({field: 'password', message: i18nt('logout_account_password_incorrect')});
    });

  const isSaving = check.isSaving || cancellation.isSaving;
  const isFilledIn = RegRule.password.test(password) && captcha !== '';
  const sendText = i18nt('logout_account_send_verify_code');
  return (
    <StepForm
      nextTitle={i18nt('plant13')}
      isNextActive={isFilledIn && !isSaving}
      isSaving={isSaving}
      onNext={complete}
    >
      <PictureHeading
        picture={accountVerify}
        title={i18nt('logout_account_verify_title')}
        text={i18nt('logout_account_allow_tip')}
      />
      <DividingLine />
      <TitleInputField
        {...formField}
        title={i18nt('reguserinputpage_4')}
        placeholder={i18nt('logout_account_hint_password')}
        secureTextEntry
        autoComplete="current-password"
        {...refusal.of('password')}
        value={password}
        onChangeText={setPassword}
      />
      <KnownContact title={i18nt(contact.title)} contact={contact.shown} />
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
      {offered && (
        <SubTouchableOpacity onPress={changeContact} style={styles.otherContact}>
          <Icon name="qiehuanjiaose" size={scaleSize(16)} color={ThemePalette.themeColor} />
          <SubText t14 theme style={styles.shrinking}>
            {i18nt(offered.offer)}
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
