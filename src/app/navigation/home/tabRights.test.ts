/*
 * Runs the three tab checks for two account types without any permission code, so a difference can
 * only come from the account type.
 */
import {AccountType} from '@/foundation/enums/accountType';
import * as rights from './tabRights';

test.each([
  ['a member of an organisation has all tabs', AccountType.BUSINESS_MEMBER, [true, true, true]],
  ['a personal account has the monitor alone', AccountType.PERSONAL_USER, [false, true, false]],
])('%s, whatever the role', (_, accountType, expected) => {
  const {checkIsCanViewOverviewPage, checkIsCanViewMonitorPage, checkIsCanViewDevicePage} = rights;
  // Each position here belongs to the same position in `expected`.
  const checks = [checkIsCanViewOverviewPage, checkIsCanViewMonitorPage, checkIsCanViewDevicePage];
  expect(checks.map(check => check(accountType, []))).toEqual(expected);
});
