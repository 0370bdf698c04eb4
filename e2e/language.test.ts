/** The language is chosen before anybody signs in. The application starts anew in it and keeps it. */
import {expect, test} from './fixtures';
import {button, openSignIn, signIn} from './steps';

test('another language holds after the restart, and for the service', async ({page, service}) => {
  await openSignIn(page);
  await button(page, 'Language: English').click();
  await page.getByText('Deutsch').click();
  await expect(button(page, 'Language: Deutsch')).toBeVisible();
  await page.reload();
  await expect(button(page, 'Language: Deutsch')).toBeVisible();

  await signIn(page, 'owner@vantrelo.test');
  const {accounts} = service.worlds.FOREIGN_1;
  await expect.poll(() => accounts.find(({username}) => username === 'owner')?.language).toBe('de');
});
