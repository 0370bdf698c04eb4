/*
 * Covers the checks of the password reset that run on the typed text alone. The account check
 * returns a message key, while the password check returns an error whose message is compared as
 * text. Undefined stands for accepted input in both.
 */
import {changedPasswordMessages, findPasswordError} from '@/common/rules';
import {findAccountErrorKey} from './findAccountErrorKey';

// Only the "@" is looked for, so "owner@" passes here and is left for the service to judge.
test.each([
  ['rejects an empty e-mail address', '', 'forgot_pwd_tips_1'],
  ['rejects an e-mail address without "@"', 'owner.vantrelo.test', 'forgot_pwd_tips_2'],
  ['accepts any e-mail address with "@"', 'owner@', undefined],
])('the password reset %s', (_, email, fault) =>
  expect(findAccountErrorKey({isEmailInput: true, email, phone: '', phonePrefix: ''})).toBe(fault),
);

// Number and calling code are both required before the format is looked at. That is why
// "1701234567" without a code gets the same message as an empty number.
test.each([
  ['rejects an empty mobile number', '', '49', 'forgot_pwd_tips_3'],
  ['rejects a mobile number without a calling code', '1701234567', '', 'forgot_pwd_tips_3'],
  ['rejects a mobile number with slashes', '170/123/4567', '49', 'forgot_pwd_tips_4'],
  ['accepts a mobile number with a calling code', '1701234567', '49', undefined],
])('the password reset %s', (_, phone, phonePrefix, fault) =>
  expect(findAccountErrorKey({isEmailInput: false, email: '', phone, phonePrefix})).toBe(fault),
);

// " Sun-24 " has eight characters with its outer spaces but only six without them, so it is too
// short. The comparison of the two passwords does count such spaces.
test.each([
  ['rejects a new password of spaces only', '  ', '', 'Password cannot be empty'],
  ['does not count outer spaces towards the length', ' Sun-24 ', '', 'Password must be at least 8 digits'],
  ['rejects a new password of digits only', '12345678', '', 'Password cannot be numbers only'],
  ['rejects a new password of letters only', 'abcdefgh', '', 'Password cannot be letters only'],
  [
    'rejects five equal characters in a row in the repeated password',
    'Cloudy-2025',
    'Clouuuuudy-1',
    'Password is too simple. Please change it and try again.',
  ],
  [
    'rejects a repeated password with an additional space',
    'Cloudy-2025',
    'Cloudy-2025 ',
    'The two passwords do not match',
  ],
  ['accepts a new password that begins with a space', ' Cloudy-2025', ' Cloudy-2025', undefined],
])('the password reset %s', (_, password, repeated, fault) =>
  expect(findPasswordError(password, repeated, changedPasswordMessages)?.message).toBe(fault),
);
