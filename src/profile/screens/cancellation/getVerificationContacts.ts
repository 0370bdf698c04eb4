import type {MessageKey} from '@/catalogue';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {Constant} from '@/foundation/config/constant';
import {getFullPhoneNumber} from '@/profile/getFullPhoneNumber';
import type {UserInfo} from '@/store/slices/mine';

type VerificationContact = {
  isEmail: boolean;
  title: MessageKey;
  /** Such as `+447700900001`. */
  displayText: string;
  /** The contact as the service expects it, such as `447700900001`. */
  identifier: string;
  /** One of `ApiConfig.CANCEL_IDENTITY_TYPE`. */
  identityType: number;
  /** The title of the button that switches to this contact. */
  switchTitle: MessageKey;
};

const {CANCEL_IDENTITY_TYPE} = ApiConfig;

/**
 * Returns the contacts to which the service can send the verification code for deleting the account. There is an
 * alternative if the account has a mobile number and an e-mail address.
 */
export function getVerificationContacts(
  user: UserInfo,
): [preferred: VerificationContact, alternative?: VerificationContact] {
  const {email} = user;
  const phone = getFullPhoneNumber(user);
  const byPhone: VerificationContact = {
    isEmail: false,
    title: 'loginpage_15',
    displayText: `+${phone}`,
    identifier: phone,
    identityType: CANCEL_IDENTITY_TYPE.PHONE,
    switchTitle: 'logout_account_verify_switch_to_phone',
  };
  const byEmail: VerificationContact = {
    isEmail: true,
    title: 'loginpage_14',
    displayText: email ?? '',
    identifier: email ?? '',
    identityType: CANCEL_IDENTITY_TYPE.EMAIL,
    switchTitle: 'logout_account_verify_switch_to_email',
  };
  if (!Constant.IS_NEED_PHONE || !phone) return [byEmail];
  return email ? [byPhone, byEmail] : [byPhone];
}
