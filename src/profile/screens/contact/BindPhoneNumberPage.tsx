/*
 * Keeps the chosen country and the typed number in local state and hands them to `ContactForm`
 * joined into one string. The form asks for a code through `requestCode` and returns the entered
 * code through `onConfirm`, which saves it with the number. The page closes only if the save
 * reports success; otherwise the input stays for another try.
 */
import {useState} from 'react';
import {PhoneField} from '@/common/forms/PhoneField';
import {closePage} from '@/common/navigation/closePage';
import {type PhonePrefixPost, usePostBack} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {getDefaultPhoneAreaCode} from '@/foundation/location/phonePrefix';
import {findPhoneError} from '@/profile/contactErrors';
import {useBindOrChangeTitle} from '@/profile/screens/useBindOrChangeTitle';
import {REQUEST_EDIT_USER_PHONE, REQUEST_SEND_PHONE_VERIFY_CODE} from '@/store/actionTypes';
import {useAppSelector} from '@/store/hooks';
import {useRequest} from '@/store/useRequest';
import {useSave} from '@/store/useSave';
import {ContactForm} from './ContactForm';

const {CAPTCHA_PURPOSE_BIND} = ApiConfig.OAUTH;

/** Changes the mobile number of the account, or adds one. */
export function BindPhoneNumberPage({navigation, route}: ScreenProps<{post?: PhonePrefixPost} | undefined>) {
  const current = useAppSelector(state => state.mine.userInfo.phoneNumber);
  // The function is passed without calling it, so React runs it for the initial state only and
  // later renders keep the user's choice.
  const [country, setCountry] = useState(getDefaultPhoneAreaCode);
  const [phone, setPhone] = useState('');
  const request = useRequest();
  const {save, isSaving} = useSave(REQUEST_EDIT_USER_PHONE);
  useBindOrChangeTitle(navigation, current, {change: 'change_phone', bind: 'bind_phone'});
  // The picked prefix comes back through the route of this page and replaces the whole `country`
  // object.
  usePostBack(route, ({phonePrefix}) => setCountry(phonePrefix));

  // Worked out on each render, so a change of the country is taken into account as well as a
  // change of the number.
  const error = findPhoneError(phone, country);
  // The request for the code gets one string, the save gets two fields: prefix `49` and number
  // `1701` are sent as `491701` first, then separately.
  const countryCode = country.phonePrefix;
  return (
    <ContactForm
      contact={countryCode + phone}
      error={error}
      isReady={!error}
      requestCode={(onResult, awscInfo) =>
        request(
          REQUEST_SEND_PHONE_VERIFY_CODE,
          {phone: countryCode + phone, captchaPurpose: CAPTCHA_PURPOSE_BIND, awscInfo},
          onResult,
        )
      }
      isSaving={isSaving}
      onConfirm={captcha => save({phone, countryCode, captcha}, ok => ok && closePage(navigation, route))}
    >
      {errorProps => (
        <PhoneField
          {...errorProps}
          mustInput
          country={country}
          isCodeAlone
          value={phone}
          onChangeText={text => setPhone(text.trim())}
          navigation={navigation}
        />
      )}
    </ContactForm>
  );
}
