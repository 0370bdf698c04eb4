import {ApiConfig} from '@/foundation/config/apiConfig';

/** The account as the user enters it. */
export type AccountInput = {
  /** True if the account is an e-mail address, false if it is a mobile number. */
  isEmailInput: boolean;
  email: string;
  phone: string;
  /** The country calling code, such as "49". Empty until the country is known. */
  phonePrefix: string;
};

const {IDENTITY_TYPE_EMAIL, IDENTITY_TYPE_PHONE} = ApiConfig.OAUTH;

/** Returns the account as the service expects it. */
export const getAccountIdentifier = ({isEmailInput, email, phone, phonePrefix}: AccountInput) =>
  isEmailInput
    ? {identifier: email, identityType: IDENTITY_TYPE_EMAIL}
    : {identifier: phonePrefix + phone, identityType: IDENTITY_TYPE_PHONE};
