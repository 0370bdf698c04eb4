/*
 * Checks which text a caller of `parseErrorCode` sees. The expected texts are English, so the
 * cases depend on the language that the translations resolve to.
 */
import {setSupportDataCenterKeyList} from '@/foundation/holders/supportDataCenters';
import {parseErrorCode} from './errorCodes';

// `toString` is a member that every plain object inherits, so this row fails if the lookup accepts
// inherited names.
test.each([
  ['CAPTCHA_WRONG', 'Incorrect verification code'],
  ['captcha_wrong', 'Unknown exception'],
  ['argument_validation_failed', 'Parameter error'],
  ['toString', 'Unknown exception'],
  [undefined, 'Unknown exception'],
  ['CANCEL_ACCOUNT_NOT_ALLOWED', 'The cancellation conditions are not met. Please handle it and try again.'],
  // The catalogue has no text for this error code.
  ['ALERT_SPECIAL_RULE_ALREADY_EXISTS', 'Unknown exception'],
])('the error code %s has the message "%s"', (code, text) => expect(parseErrorCode(code)).toBe(text));

// Both calls pass the same code. Only the shared list changes in between.
test('the message for a migrated account suggests changing the data centre only if there are several', () => {
  setSupportDataCenterKeyList(['CHINA']);
  expect(parseErrorCode('AUTH_USER_ALREADY_MIGRATED')).toBe('Incorrect username or password');
  setSupportDataCenterKeyList(['CHINA', 'FOREIGN_1']);
  expect(parseErrorCode('AUTH_USER_ALREADY_MIGRATED')).toContain('change data center');
});
