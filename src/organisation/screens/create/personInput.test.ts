/*
 * Checks the two pure functions behind the form: `findPersonErrors` with one changed value per
 * case, and `buildNewAccount` with both kinds of account.
 */
import {buildNewAccount, findPersonErrors} from './personInput';

/**
 * The outer spaces are deliberate. They must vanish from the name and the address, but stay in the
 * password.
 */
const whole = {
  isEmailInput: true,
  name: ' Olaf Berg ',
  email: ' olaf@example.test ',
  phone: ' 3125550 ',
  password: ' Cloudy-2025 ',
};
const byPhone = {...whole, isEmailInput: false};

// The password `abc-123 ` has eight characters with its final space and is still expected to be
// too short, so that space must not count towards the length.
test.each([
  ['no error if the account has an e-mail address', whole, []],
  ['no error if the account has a phone number', byPhone, []],
  [
    'each required field that only contains spaces',
    {...whole, name: ' ', email: ' ', password: '  '},
    ['name', 'account', 'password'],
  ],
  ['a letter in the phone number', {...byPhone, phone: '312x'}, ['account: Incorrect format']],
  ['an invalid e-mail address', {...whole, email: 'olaf'}, ['account: Incorrect format']],
  [
    'a password that is too short',
    {...whole, password: 'abc-123 '},
    ['password: Password must be at least 8 digits'],
  ],
  [
    'a password that only contains digits',
    {...whole, password: '12345678'},
    ['password: Password cannot be numbers only'],
  ],
])('the form for a new account reports %s', (_, person, expected) => {
  const faults = findPersonErrors(person);
  // A missing field is reduced to its name, because its message is not shown. The comparison also
  // fixes the order of the errors.
  expect(faults.map(({field, message, isMissing}) => (isMissing ? field : `${field}: ${message}`))).toEqual(
    expected,
  );
});

test('the request for a new account contains either the e-mail address or the phone number', () => {
  const {name, password} = {name: 'Olaf Berg', password: whole.password};
  expect(buildNewAccount(whole, '39')).toEqual({
    name,
    password,
    email: 'olaf@example.test',
    countryCode: '',
    phone: '',
  });
  // The prefix 39 is passed both times, but may only appear together with the phone number.
  expect(buildNewAccount(byPhone, '39')).toEqual({
    name,
    password,
    email: '',
    countryCode: '39',
    phone: '3125550',
  });
});
