/*
 * Tests the checks of three home tabs with an empty list of permission codes, so that the account
 * type alone decides the result.
 */
import {AccountType} from '@/foundation/enums/accountType';
import * as rights from './tabPermissions';

test.each([
  ['a member of an organisation may open all tabs', AccountType.BUSINESS_MEMBER, [true, true, true]],
  [
    'a personal account may open the plant list, but not the overview and the device list',
    AccountType.PERSONAL_USER,
    [false, true, false],
  ],
])('%s, even without any permission', (_, accountType, expected) => {
  const {checkIsCanViewOverviewPage, checkIsCanViewMonitorPage, checkIsCanViewDevicePage} = rights;
  // The order must match the expected values: overview, plant list, device list.
  const checks = [checkIsCanViewOverviewPage, checkIsCanViewMonitorPage, checkIsCanViewDevicePage];
  expect(checks.map(check => check(accountType, []))).toEqual(expected);
});
