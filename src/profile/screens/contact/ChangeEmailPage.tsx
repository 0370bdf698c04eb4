/*
 * Collects a new e-mail address and the code that is sent to it, then saves both and closes on
 * success. The address is held here, the code in `ContactForm`, which hands it over in
 * `onConfirm`. The confirm button needs only a non-empty address and a complete code, so an
 * invalid address is reported when the user confirms or asks for a code, not by a disabled button.
 */
import {useState} from 'react';
import {EmailField} from '@/common/forms/EmailField';
import {closePage} from '@/common/navigation/closePage';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {i18nt} from '@/foundation/i18n/i18n';
import {findEmailError} from '@/profile/contactErrors';
import {useBindOrChangeTitle} from '@/profile/screens/useBindOrChangeTitle';
import {REQUEST_EDIT_USER_EMAIL, REQUEST_SEND_EMAIL_VERIFY_CODE} from '@/store/actionTypes';
import {useAppSelector} from '@/store/hooks';
import {useRequest} from '@/store/useRequest';
import {useSave} from '@/store/useSave';
import {ContactForm} from './ContactForm';

const {CAPTCHA_PURPOSE_BIND} = ApiConfig.OAUTH;

/** Changes the e-mail address of the account, or adds one. */
export function ChangeEmailPage({navigation, route}: ScreenProps) {
  // Used for the title only. The field starts empty, so the user enters the new address from
  // scratch.
  const current = useAppSelector(state => state.mine.userInfo.email);
  const [email, setEmail] = useState('');
  const request = useRequest();
  // The form keeps its button inactive while `isSaving` is true, so one code is not submitted
  // twice.
  const {save, isSaving} = useSave(REQUEST_EDIT_USER_EMAIL);
  useBindOrChangeTitle(navigation, current, {change: 'change_email', bind: 'bind_email'});

  return (
    <ContactForm
      contact={email}
      error={findEmailError(email)}
      isReady={email !== ''}
      requestCode={(onResult, awscInfo) =>
        request(
          REQUEST_SEND_EMAIL_VERIFY_CODE,
          {email, captchaPurpose: CAPTCHA_PURPOSE_BIND, awscInfo},
          onResult,
        )
      }
      isSaving={isSaving}
      onConfirm={captcha => save({email, captcha}, ok => ok && closePage(navigation, route))}
    >
      {errorProps => (
        <EmailField
          {...errorProps}
          title={i18nt('plant_detail260')}
          mustInput
          value={email}
          onChangeText={setEmail}
        />
      )}
    </ContactForm>
  );
}
