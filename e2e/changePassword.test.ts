/*
 * Changes the password of an owner whom the service asks to do so, and checks the error messages
 * and the sign-in afterwards. Before each test, a forced response sets `shouldUpdatePwd`, so that
 * a prompt appears after the sign-in and "Reset now" leads to the form. The first test goes
 * through one rejected input after another until a valid one is saved. The second one lets the
 * request fail and then ends the session while the form is still open.
 */
import {expect, NEW_PASSWORD, PASSWORD, test} from './fixtures';
import {button, field, openSignIn, signIn, toast, openMine} from './steps';

test.beforeEach(async ({page, service}) => {
  service.controls.force({path: '/user-s/acc/my/info', body: {shouldUpdatePwd: true}});
  await openSignIn(page);
  await signIn(page, 'owner@vantrelo.test');
  await button(page, 'Reset now').click();
});

test('rejects invalid new passwords, saves a valid one, and lets the user sign in with it', async ({
  page,
}) => {
  const change = async (oldPassword: string, newPassword: string, repeated = newPassword) => {
    await field(page, 'Old password').fill(oldPassword);
    await field(page, 'New password').fill(newPassword);
    await field(page, 'Input again').fill(repeated);
    await button(page, 'Save').click();
    // The button ignores a second press within 300 ms.
    await page.waitForTimeout(1000);
  };
  // The old password is the faulty one here: "short" has 5 characters, and at least 6 are
  // required.
  await change('short', NEW_PASSWORD);
  await expect(toast(page, 'at least 6')).toBeVisible();
  // With 8 characters, this password is long enough, but it consists of digits only.
  await change(PASSWORD, '12345678');
  await expect(toast(page, 'numbers only')).toBeVisible();
  await expect(field(page, 'New password')).toHaveAttribute('aria-invalid', 'true');
  await expect(field(page, 'New password')).toBeFocused();
  // The two inputs differ only in a space at the end, so the form must not trim them before it
  // compares them.
  await change(PASSWORD, NEW_PASSWORD, `${NEW_PASSWORD} `);
  await expect(toast(page, 'do not match')).toBeVisible();
  // "Wrong-2024" has 10 characters and so passes the rule that stopped "short". It is rejected
  // because it is not the current password.
  await change('Wrong-2024', NEW_PASSWORD);
  await expect(toast(page, 'original password')).toBeVisible();
  await change(PASSWORD, NEW_PASSWORD);

  await expect(toast(page, 'log in with a new password')).toBeVisible();
  await expect(field(page, 'Email')).toHaveValue('owner@vantrelo.test');
  await expect(field(page, 'Password')).toHaveValue('');
  await signIn(page, 'owner@vantrelo.test', {password: NEW_PASSWORD});
  await openMine(page);
  await expect(page.getByText('Elena Marsh')).toBeVisible();
});

test('does not report that the password was changed if the request failed and the session has ended', async ({
  page,
  service,
}) => {
  await field(page, 'Old password').fill(PASSWORD);
  await field(page, 'New password').fill(NEW_PASSWORD);
  await field(page, 'Input again').fill(NEW_PASSWORD);
  await page.route('**/acc/**/password/**', route => route.abort());
  await button(page, 'Save').click();
  await expect(toast(page, 'Network connection failed')).toBeVisible();
  await page.unroute('**/acc/**/password/**');
  // The form stays open with its input, so the second attempt reaches the service with a token
  // that is no longer valid.
  service.worlds.FOREIGN_1.sessions.clear();

  // The button ignores a second press within 300 ms.
  await page.waitForTimeout(1000);
  await button(page, 'Save').click();
  await expect(toast(page, 'Please log in again')).toBeVisible();
  // Unlike after the successful change, no new password is passed, because the old one must still
  // be valid.
  await signIn(page, 'owner@vantrelo.test');
  await openMine(page);
  await expect(page.getByText('Elena Marsh')).toBeVisible();
});
