/*
 * Checks sign-in and the change of view when responses are late, malformed or missing. Two
 * journeys hold back the token request with `holdNextToken`, try to get past the loading dialog,
 * and then release the request. The others replace responses, either in the browser with a route
 * or in the service with `force`. All start on the sign-in page with a steered clock.
 */
import type {BrowserContext, Page} from '@playwright/test';
import {expect, steerClock, test} from './fixtures';
import {button, openMine, openSignIn, signIn, storedText, toast} from './steps';

const TOKEN = '**/oauth2-s/oauth/token';

/** Keeps the next token request pending. Call the returned function to send it on and wait for the response. */
async function holdNextToken(context: BrowserContext) {
  let release = () => {};
  const isReleased = new Promise<void>(resolve => (release = resolve));
  // Only one request is held; later ones pass. `fallback` hands the request to any other matching
  // route, or to the network if there is none.
  await context.route(TOKEN, async route => isReleased.then(() => route.fallback()), {times: 1});
  return async (page: Page) => {
    // Start listening before the release, or a fast response could be missed.
    const response = page.waitForResponse(TOKEN);
    release();
    await response;
  };
}

/** Advances the clock by 12 seconds. An ordinary loading overlay disappears after ten, but this one must stay. */
const waitForOverlayTimeout = (page: Page) => page.clock.runFor(12_000);

test.beforeEach(async ({page}) => {
  await steerClock(page);
  await openSignIn(page);
});

/** Expects that the user can neither go back nor press anything while the request is pending. */
async function expectBlocked(page: Page) {
  await waitForOverlayTimeout(page);
  await page.goBack();
  // Tab would move the focus to a control behind the dialog if one were reachable, and Enter would
  // press it.
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('dialog', {name: 'Loading'})).toBeVisible();
}

test('blocks all input after the user has selected the personal view, until that view is open', async ({
  page,
  context,
}) => {
  await signIn(page, 'installer@vantrelo.test');
  await openMine(page);
  await button(page, 'Switch view').click();
  // Set this up only after signing in, since it catches the very next token request, which must be
  // the one for the personal view.
  const releaseToken = await holdNextToken(context);
  await page.getByRole('radio', {name: 'Personal view'}).click();
  await expectBlocked(page);

  await releaseToken(page);
  await expect(button(page, 'Log out')).toBeVisible();
  await expect(page.getByText('Jonas Feld')).toBeVisible();
  await expect(page.getByText('Feld Solar')).toHaveCount(0);
});

test('blocks all input after the user has selected an organisation at sign-in, until its view is open', async ({
  page,
  context,
}) => {
  await signIn(page, 'group@vantrelo.test');
  await expect(button(page, 'Confirm')).toBeVisible();
  const releaseToken = await holdNextToken(context);
  await button(page, 'Confirm').click();
  await expectBlocked(page);

  await releaseToken(page);
  await openMine(page);
  await expect(page.getByText('Tanaka Energy')).toBeVisible();
});

test('signs in even if some requests return a web page instead of JSON', async ({page, context}) => {
  // The header lets the page read the response even from another origin. Without it, the browser
  // would report a connection error there, and the application would never see the HTML.
  await context.route(/\/acc\/(org\/my|my\/config)|listPhonePrefix/, route =>
    route.fulfill({
      contentType: 'text/html',
      headers: {'access-control-allow-origin': '*'},
      body: '<!DOCTYPE html><title>Welcome to our network</title>',
    }),
  );
  // Opens and closes the list of calling codes while its request is also answered with HTML.
  // `signIn` then selects the tab "Email" itself.
  await page.getByRole('tab', {name: 'Mobile number'}).click();
  await page.getByRole('button', {name: /\+ ?\d+\)$/}).click();
  await button(page, 'Back').click();
  await signIn(page, 'owner@vantrelo.test');
  await openMine(page);
  await expect(page.getByText('Elena Marsh')).toBeVisible();
});

test('signs in if the organisations cannot be loaded, and lets the user open their organisation later', async ({
  page,
  service,
}) => {
  // Both failures must be used up before the list of views opens, as "Feld Solar" has to appear in
  // it.
  service.controls.force({path: '/user-s/acc/org/my', status: 500, times: 2});
  await signIn(page, 'installer@vantrelo.test');
  await expect(toast(page, 'Server error')).toBeVisible();
  await openMine(page);
  await button(page, 'Switch view').click();
  await page.getByRole('radio', {name: 'Feld Solar'}).click();
  await expect(button(page, 'Log out')).toBeVisible();
  await expect(page.getByText('Feld Solar')).toBeVisible();
});

test('stays on the sign-in page if the service returns no token', async ({page, service}) => {
  service.controls.force({path: '/oauth2-s/oauth/token', body: {token_type: 'Bearer'}});
  await signIn(page, 'owner@vantrelo.test');
  await expect(toast(page, 'Server error')).toBeVisible();
  await expect(button(page, 'Log in')).toBeVisible();
  // The text contains keys as well as values, so this covers both. The comparison is
  // case-sensitive: `token_type` would not match.
  expect(await storedText(page)).not.toContain('TOKEN');
});
