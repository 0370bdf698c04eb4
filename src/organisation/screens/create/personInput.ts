import {findPasswordError, newAccountPasswordMessages, RegRule} from '@/common/rules';
import {i18nt} from '@/foundation/i18n/i18n';
import type {FieldError} from '@/ui/useFieldErrors';

/** The values in the form for a new account, as the user has entered them. */
export type PersonInput = {
  /** True if the account has an e-mail address, and false if it has a phone number. */
  isEmailInput: boolean;
  name: string;
  email: string;
  phone: string;
  password: string;
};

export type PersonField = 'name' | 'account' | 'password';

type PersonError = FieldError<PersonField> & {
  /** True if the field is empty. The form then marks the field, but shows no toast. */
  isMissing?: boolean;
};

export const emptyPerson = {name: '', email: '', phone: '', password: ''};

/**
 * Returns the data for the request that creates the account. Either the e-mail address or the phone number is empty.
 */
export function buildNewAccount(person: PersonInput, phonePrefix: string) {
  const {isEmailInput, name, email, phone, password} = person;
  const address = isEmailInput
    ? {email: email.trim(), countryCode: '', phone: ''}
    : {email: '', countryCode: phonePrefix, phone: phone.trim()};
  return {name: name.trim(), ...address, password};
}

/** Returns all errors, in the order of the fields. */
export function findPersonErrors(person: PersonInput): PersonError[] {
  const {isEmailInput, name, email, phone, password} = person;
  const account = (isEmailInput ? email : phone).trim();
  const pattern = isEmailInput ? RegRule.emailRegx : RegRule.mobileRegx;
  const missing = {message: i18nt('manage450'), isMissing: true};
  const weak = findPasswordError(password, password, newAccountPasswordMessages);

  const errors: (PersonError | false | undefined)[] = [
    !name.trim() && {field: 'name', ...missing},
    account && !pattern.test(account)
      ? {field: 'account', message: i18nt('creat_plant112')}
      : !account && {field: 'account', ...missing},
    password.trim() ? weak && {field: 'password', message: weak.message} : {field: 'password', ...missing},
  ];
  return errors.filter(error => error !== false && error !== undefined);
}
