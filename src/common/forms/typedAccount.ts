/** An account as people type it, by e-mail address or by mobile number, and as the service knows it. */
import {ApiConfig} from '@/foundation/config/apiConfig';

export type TypedAccount = {
  /** Otherwise the account is the mobile number. */
  isEmailInput: boolean;
  email: string;
  phone: string;
  /** The calling code of the number, digits only; empty until the country is known. */
  phonePrefix: string;
};

const {IDENTITY_TYPE_EMAIL, IDENTITY_TYPE_PHONE} = ApiConfig.OAUTH;

export const identifyAccount = ({isEmailInput, email, phone, phonePrefix}: TypedAccount) =>
  isEmailInput
    ? {identifier: email, identityType: IDENTITY_TYPE_EMAIL}
    : {identifier: phonePrefix + phone, identityType: IDENTITY_TYPE_PHONE};
