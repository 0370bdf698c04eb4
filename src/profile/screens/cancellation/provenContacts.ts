/** Where the code can go that proves who cancels an account: to the mobile number, and to the e-mail address. */
import type {MessageKey} from '@/catalogue';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {Constant} from '@/foundation/config/constant';
import {wholePhone} from '@/profile/wholePhone';
import type {UserInfo} from '@/store/slices/mine';

type ProvenContact = {
  isEmail: boolean;
  title: MessageKey;
  /** As people write it, and as the service knows it. */
  shown: string;
  identifier: string;
  identityType: number;
  /** Offers this one in place of the other. */
  offer: MessageKey;
};

const {CANCEL_IDENTITY_TYPE} = ApiConfig;

/** The usual one, and the other for who has both. */
export function provenContacts(user: UserInfo): [usual: ProvenContact, other?: ProvenContact] {
  const {email} = user;
  const phone = wholePhone(user);
  const byPhone: ProvenContact = {
    isEmail: false,
    title: 'loginpage_15',
    shown: `+${phone}`,
    identifier: phone,
    identityType: CANCEL_IDENTITY_TYPE.PHONE,
    offer: 'logout_account_verify_switch_to_phone',
  };
  const byEmail: ProvenContact = {
    isEmail: true,
    title: 'loginpage_14',
    shown: email ?? '',
    identifier: email ?? '',
    identityType: CANCEL_IDENTITY_TYPE.EMAIL,
    offer: 'logout_account_verify_switch_to_email',
  };
  if (!Constant.IS_NEED_PHONE || !phone) return [byEmail];
  return email ? [byPhone, byEmail] : [byPhone];
}
