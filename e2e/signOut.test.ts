/*
 * Checks that data of one view or account does not appear in the next. One journey changes from an
 * organisation to the personal view and reloads the page, which tests the stored data as well as
 * the screen. The other signs out, compares the remaining keys of `localStorage` with `settings`,
 * and then signs in as another user on the same page.
 */
import {expect, test} from './fixtures';
import {button, openSignIn, signIn, storedText, openMine} from './steps';

/** The storage keys of settings that do not belong to an account. */
const settings =
  /^(data_center_|innerVersion|isNeedShow|hasInit|hasAgree|TEMP_UNIT|login_info_(type|phoneprefix|data_center)$)/;

test('shows no data of the organisation after the change to the personal view, even after a restart', async ({
  page,
}) => {
  await openSignIn(page);
  await signIn(page, 'installer@vantrelo.test');
  await openMine(page);
  await expect(page.getByText('Feld Solar')).toBeVisible();

  await button(page, 'Switch view').click();
  await page.getByRole('radio', {name: 'Personal view'}).click();
  await expect(button(page, 'Log out')).toBeVisible();
  await expect(page.getByText(/Feld Solar|Super Admin/)).toHaveCount(0);

  // After a restart, the application opens the personal view, without the countdown of the organisation view.
  await page.reload();
  await openMine(page);
  await expect(page.getByText('Jonas Feld')).toBeVisible();
  await expect(page.getByText('Feld Solar')).toHaveCount(0);
});

test('signing out deletes all stored data of the account except its name', async ({page}) => {
  await openSignIn(page);
  await signIn(page, 'installer@vantrelo.test');
  await openMine(page);
  await button(page, 'Log out').click();
  await button(page, 'Exit').click();
  await expect(button(page, 'Log in')).toBeVisible();
  const stored = Object.keys(JSON.parse(await storedText(page)));
  // `login_info_type` is filtered out but `login_info_account` is not, because `settings` accepts
  // `login_info_` only with the three listed endings.
  expect(stored.filter(key => !settings.test(key))).toEqual(['login_info_account']);

  await signIn(page, 'owner@vantrelo.test');
  await openMine(page);
  await expect(page.getByText('Elena Marsh')).toBeVisible();
  await expect(page.getByText('Feld')).toHaveCount(0);
});
