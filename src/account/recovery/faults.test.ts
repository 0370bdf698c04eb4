/*
 * Checks which fault is reported first for the account and for the new password in a password
 * reset. Account faults are compared as message keys, password faults as the displayed text, and
 * undefined means that the input is accepted.
 */
import {changedPasswordWords, findPasswordFault} from '@/common/rules';
import {findAccountFault} from './accountFault';

test.each([
  ['', 'forgot_pwd_tips_1'],
  ['owner.vantrelo.test', 'forgot_pwd_tips_2'],
  ['owner@', undefined],
])('the e-mail address "%s"', (email, fault) =>
  expect(findAccountFault({isEmailInput: true, email, phone: '', phonePrefix: ''})).toBe(fault),
);

// A missing number and a missing prefix share one message.
test.each([
  ['', '49', 'forgot_pwd_tips_3'],
  ['1701234567', '', 'forgot_pwd_tips_3'],
  ['170/123/4567', '49', 'forgot_pwd_tips_4'],
  ['1701234567', '49', undefined],
])('the mobile number "%s" with the prefix %s', (phone, phonePrefix, fault) =>
  expect(findAccountFault({isEmailInput: false, email: '', phone, phonePrefix})).toBe(fault),
);

// The last rows fix the order of the checks: a repetition that is too simple is reported as such,
// although it also differs from the first password.
test.each([
  ['  ', '', 'Password cannot be empty'],
  [' Sun-24 ', '', 'Password must be at least 8 digits'],
  ['12345678', '', 'Password cannot be numbers only'],
  ['abcdefgh', '', 'Password cannot be letters only'],
  ['Cloudy-2025', 'Clouuuuudy-1', 'Password is too simple. Please change it and try again.'],
  ['Cloudy-2025', 'Cloudy-2025 ', 'The two passwords do not match'],
  [' Cloudy-2025', ' Cloudy-2025', undefined],
])('the new password "%s", repeated as "%s"', (password, repeated, fault) =>
  expect(findPasswordFault(password, repeated, changedPasswordWords)?.message).toBe(fault),
);
