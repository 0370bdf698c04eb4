/*
 * Chooses German before the sign-in, reloads the page, and then signs in through the German
 * labels, so a lost choice fails at the first field.
 */
import {expect, PASSWORD, test} from './fixtures';
import {button, field, openSignIn} from './steps';

test('keeps the selected language after a restart, and stores it in the account when the user signs in', async ({
  page,
  service,
}) => {
  await openSignIn(page);
  await button(page, 'Language: English').click();
  await page.getByText('Deutsch').click();
  await expect(button(page, 'Sprache: Deutsch')).toBeVisible();
  await page.reload();
  await expect(button(page, 'Sprache: Deutsch')).toBeVisible();
  // Screen readers select their voice by this attribute.
  await expect(page.locator('html')).toHaveAttribute('lang', 'de');

  await field(page, 'E-Mail').fill('owner@vantrelo.test');
  await field(page, 'Passwort').fill(PASSWORD);
  await expect(button(page, 'Passwort anzeigen')).toBeVisible();
  await button(page, 'Anmelden').click();
  const {accounts} = service.worlds.FOREIGN_1;
  // The account may be written after the press has returned, so the service's own data is polled
  // rather than read once.
  await expect.poll(() => accounts.find(({username}) => username === 'owner')?.language).toBe('de');
});
