/** The mobile number of an account behind its calling code, digits only; empty for who has none. */
import type {UserInfo} from '@/store/slices/mine';

export const wholePhone = ({countryCode, phoneNumber}: UserInfo): string =>
  phoneNumber ? `${countryCode ?? ''}${phoneNumber}` : '';
