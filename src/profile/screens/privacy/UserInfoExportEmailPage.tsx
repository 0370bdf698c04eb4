/*
 * Collects an e-mail address, sends the export request and moves on to the success page. The
 * address lives in local state, starting from the one in the account, and the request goes through
 * `useSave`, which also reports whether it is still running. The next button works only while the
 * address passes `findEmailError` and no request is under way, which prevents a second request
 * from a double press.
 */
import {useState} from 'react';
import {EmailField} from '@/common/forms/EmailField';
import {StepForm} from '@/common/forms/StepForm';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {findEmailError} from '@/profile/contactErrors';
import {OptionType} from '@/profile/optionType';
import {REQUEST_SEND_PERSONAL_INFO_EMAIL} from '@/store/actionTypes';
import {useAppSelector} from '@/store/hooks';
import {useSave} from '@/store/useSave';
import {ColorPalette} from '@/theme/palette';
import {setFontSize} from '@/theme/screen';
import {SubText} from '@/ui/text/SubText';

/** Lets the user enter the e-mail address to which the service sends the exported personal data. */
export function UserInfoExportEmailPage({navigation}: ScreenProps) {
  const user = useAppSelector(state => state.mine.userInfo);
  // The account's address is just the starting value: a later change in the store does not
  // overwrite what the user has typed.
  const [email, setEmail] = useState(user.email ?? '');
  const {save: send, isSaving: isSending} = useSave(REQUEST_SEND_PERSONAL_INFO_EMAIL);

  // Called only after a successful answer. On failure the form stays open with the address kept,
  // so the user can try again.
  const showSuccess = () =>
    navigateByMerge(navigation, 'SuccessPage', {
      title: i18nt('email_send_apply'),
      content: i18nt('email_send_apply_message'),
      btnText: i18nt('relogin_tips_3'),
      optionType: OptionType.SendEmail,
    });

  return (
    <StepForm
      nextTitle={i18nt('cancel_reg_tips_3')}
      isNextActive={!findEmailError(email) && !isSending}
      isSaving={isSending}
      onNext={() => send({email, userId: user.id ?? '', isShowLoading: true}, ok => ok && showSuccess())}
    >
      <EmailField
        title={i18nt('email_address')}
        placeholder={i18nt('input_email_address')}
        value={email}
        onChangeText={setEmail}
      />
      <SubText t13 color={ColorPalette.f707487} style={{lineHeight: setFontSize(20)}}>
        {i18nt('export_personal_info_desc')}
      </SubText>
    </StepForm>
  );
}
