/** Somebody for whom another person opens an account, as far as it has been typed. */
import {findPasswordFault, firstPasswordWords, RegRule} from '@/common/rules';
import {i18nt} from '@/foundation/i18n/i18n';
import type {Fault} from '@/ui/useRefusal';

export type TypedPerson = {
  /** Otherwise the account is the mobile number. */
  isEmailInput: boolean;
  name: string;
  email: string;
  phone: string;
  password: string;
};

export type PersonField = 'name' | 'account' | 'password';

type PersonFault = Fault<PersonField> & {
  /** The mark says so, and needs no words. */
  isMissing?: boolean;
};

export const nobody = {name: '', email: '', phone: '', password: ''};

/** The person as the service takes it: with one address, and nothing in place of the other. */
export function newAccountOf(person: TypedPerson, phonePrefix: string) {
  const {isEmailInput, name, email, phone, password} = person;
  const address = isEmailInput
    ? {email: email.trim(), countryCode: '', phone: ''}
    : {email: '', countryCode: phonePrefix, phone: phone.trim()};
  return {name: name.trim(), ...address, password};
}

/** Every fault, the first field first. Outer blanks belong to the password alone. */
export function findPersonFaults(person: TypedPerson): PersonFault[] {
  const {isEmailInput, name, email, phone, password} = person;
  const account = (isEmailInput ? email : phone).trim();
  const pattern = isEmailInput ? RegRule.emailRegx : RegRule.mobileRegx;
  const missing = {message: i18nt('manage450'), isMissing: true};
  const weak = findPasswordFault(password, password, firstPasswordWords);

  const faults: (PersonFault | false | undefined)[] = [
    !name.trim() && {field: 'name', ...missing},
    account && !pattern.test(account)
      ? {field: 'account', message: i18nt('creat_plant112')}
      : !account && {field: 'account', ...missing},
    password.trim() ? weak && {field: 'password', message: weak.message} : {field: 'password', ...missing},
  ];
  return faults.filter(fault => fault !== false && fault !== undefined);
}
