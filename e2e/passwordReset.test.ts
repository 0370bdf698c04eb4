/*
 * Resets a password by e-mail and by mobile number, with one test generated for each entry of
 * `methods`. Both entries belong to the same account, so the final part can sign in with the same
 * e-mail address, first with the old password and then with the new one.
 */
import {expect, NEW_PASSWORD, test} from './fixtures';
import {
  button,
  chooseCallingCode,
  codeSentTo,
  field,
  openMine,
  openSignIn,
  signIn,
  storedText,
  toast,
} from './steps';

/**
 * `account` is what the user types, and `address` is where the code arrives. For the phone, the
 * calling code 44 is put in front: 7700900001 becomes 447700900001.
 */
const methods = [
  {by: 'Email', label: 'Email', account: 'owner@vantrelo.test', address: 'owner@vantrelo.test'},
  {by: 'Mobile number', label: 'Mobile', account: '7700900001', address: '447700900001'},
] as const;

for (const {by, label, account, address} of methods) {
  test(`after a password reset by "${by}", only the new password is accepted`, async ({page, service}) => {
    await openSignIn(page);
    await button(page, 'Forgot password?').click();
    // The empty e-mail field is marked as invalid first, to show that the error does not carry
    // over to the mobile number.
    if (by === 'Mobile number') {
      await button(page, 'Next').click();
      await expect(field(page, 'Email')).toHaveAttribute('aria-invalid', 'true');
      await button(page, 'Use mobile number instead').click();
      await expect(field(page, label)).not.toHaveAttribute('aria-invalid');
      await chooseCallingCode(page, 'United Kingdom + 44');
    }
    await field(page, label).fill(account);
    await button(page, 'Send verification code').click();
    await field(page, 'Verification code').fill(await codeSentTo(address, service));
    await button(page, 'Next').click();
    await field(page, 'New password').fill(NEW_PASSWORD);
    await field(page, 'Input again').fill(NEW_PASSWORD);
    await button(page, 'Next').click();
    await expect(page.getByRole('heading', {name: 'Password reset'})).toBeVisible();
    await button(page, 'Log in').click();
    await expect(page.getByRole('tab', {name: by})).toBeVisible();
    // A reset alone must not sign the user in.
    expect(await storedText(page)).not.toContain('TOKEN');

    await signIn(page, 'owner@vantrelo.test');
    await expect(toast(page, 'Incorrect username or password')).toBeVisible();
    await signIn(page, 'owner@vantrelo.test', {password: NEW_PASSWORD});
    await openMine(page);
    await expect(page.getByText('Elena Marsh')).toBeVisible();
  });
}
