/*
 * Checks what the application does when something about the user goes wrong after the sign-in. The
 * first test is made twice, for the account and for the role, and lets the request fail until the
 * route is removed. The second ends a session while a warning is open and makes sure that the
 * warning does not outlive it.
 */
import {expect, steerClock, test} from './fixtures';
import {button, openSignIn, plantRow, signIn, toast} from './steps';

for (const [missing, address] of [
  ['account', '**/user-s/acc/org/login-user*'],
  ['role', '**/auth-s/auth/role/*'],
] as const) {
  test(`opens the home screen even if the ${missing} of the user cannot be loaded, and loads it later`, async ({
    page,
  }) => {
    await openSignIn(page);
    // Added between opening the page and signing in, so that every such request of the new session
    // fails. The header lets the page read the status 500; without it, a request across origins
    // would look like a network error.
    await page.route(address, route =>
      route.fulfill({status: 500, headers: {'access-control-allow-origin': '*'}}),
    );
    await signIn(page, 'installer@vantrelo.test');
    await expect(page.getByRole('button', {name: /^Total number of power plants/})).toBeVisible();

    await page.getByRole('tab', {name: 'Device'}).click();
    await page
      .getByRole('button', {name: /^Inverter, 41/})
      .first()
      .click();
    await expect(toast(page, 'Loading failed')).toBeVisible();

    await page.getByRole('tab', {name: 'Monitor'}).click();
    await expect(button(page, 'Loading failed. Click to try again')).toBeVisible();
    await page.unroute(address);
    // The list has to recover without a press on the error button, which may take a while, hence
    // the longer limit.
    await expect(plantRow(page, 'Abel garden house, Munich')).toBeVisible({timeout: 20_000});
  });
}

test('hides the warning about an unsafe password when the session ends', async ({page, service}) => {
  await steerClock(page);
  await openSignIn(page);
  service.controls.force({path: '/user-s/acc/my/info', body: {id: 1, name: 'Jonas', shouldUpdatePwd: true}});
  await signIn(page, 'installer@vantrelo.test');
  const warning = page.getByRole('dialog', {name: 'Security risk warning'});
  await expect(warning).toBeVisible();

  // The session ends while the application is in the background.
  service.worlds.FOREIGN_1.sessions.clear();
  // Eleven minutes pass for the page at once. The page is never really hidden, so the next line
  // sends the event of a return by hand.
  await page.clock.fastForward('11:00');
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(button(page, 'Log in')).toBeVisible();
  await button(page, 'Forgot password?').click();
  await expect(button(page, 'Send verification code')).toBeVisible();
  await expect(warning).toHaveCount(0);
  await page.goBack();
  await signIn(page, 'owner@vantrelo.test');
  await expect(plantRow(page, 'Marsh family home')).toBeVisible();
  // The second user has no such warning, so one left over from the first session would show here.
  await expect(warning).toHaveCount(0);
});
