import type {UserInfo} from '@/store/slices/mine';

/**
 * Returns the calling code followed by the mobile number, such as `447700900001`, or an empty text if the account has
 * no number.
 */
export const getFullPhoneNumber = ({countryCode, phoneNumber}: UserInfo): string =>
  phoneNumber ? `${countryCode ?? ''}${phoneNumber}` : '';
