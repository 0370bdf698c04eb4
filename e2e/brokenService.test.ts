/*
 * Disturbs the connection, the scripts, the browser storage or the session, and checks that the
 * user sees a suitable message and can carry on. Failures come from three places: routes of the
 * browser context stop requests before they reach the service, forced responses replace or delay
 * its answers, and clearing its sessions makes a token invalid that the application still holds.
 * In most tests, the fault is then removed, and a normal sign-in or page proves the recovery.
 */
import type {Page} from '@playwright/test';
import {expect, steerClock, test} from './fixtures';
import {button, openMine, openSignIn, signIn, storedText, toast} from './steps';

const connectionError = 'Network connection failed';
const loadingOverlay = (page: Page) => page.getByRole('progressbar', {name: 'Loading'});

test('shows the loading overlay until a slow sign-in has ended', async ({page, service}) => {
  await openSignIn(page);
  // Without the delay, the overlay could be gone before the test looks for it.
  service.controls.force({path: '/oauth2-s/oauth/token', delay: 1500});
  await signIn(page, 'owner@vantrelo.test');
  await expect(loadingOverlay(page)).toBeVisible();
  await openMine(page);
  await expect(page.getByText('Elena Marsh')).toBeVisible();
  await expect(loadingOverlay(page)).toBeHidden();
});

test('shows a connection error if the sign-in gets no response, and lets the user try again', async ({
  page,
  context,
}) => {
  // The clock has to be under control before the page loads, so that the timers of the application
  // follow it.
  await steerClock(page);
  await openSignIn(page);
  const token = '**/oauth2-s/oauth/token';
  // The handler neither answers nor aborts the request, so it stays pending, unlike the aborted
  // requests in the next test.
  await context.route(token, () => undefined);
  await signIn(page, 'owner@vantrelo.test');
  await expect(loadingOverlay(page)).toBeVisible();
  // This moves the clock of the page forward by 31 seconds without a real wait of that length. The
  // application has to give up the request within this time.
  await page.clock.runFor(31_000);
  await expect(toast(page, connectionError)).toBeVisible();
  await expect(loadingOverlay(page)).toBeHidden();

  await context.unroute(token);
  await button(page, 'Log in').click();
  await openMine(page);
  await expect(page.getByText('Elena Marsh')).toBeVisible();
});

test('keeps the session if the application starts without a network connection', async ({page, context}) => {
  await openSignIn(page);
  await signIn(page, 'owner@vantrelo.test');
  await openMine(page);
  await expect(page.getByText('Elena Marsh')).toBeVisible();

  // This matches the ports 4010 to 4019. The reload below still has to deliver the page itself, so
  // only the calls to the service fail.
  const everything = /127\.0\.0\.1:401\d/;
  await context.route(everything, route => route.abort());
  await page.reload();
  await signIn(page, 'owner@vantrelo.test');
  await expect(toast(page, connectionError).first()).toBeVisible();

  await context.unroute(everything);
  await page.reload();
  // There is no sign-in before this step. The page opens only if the earlier session has survived
  // both the start without a connection and the failed sign-in.
  await openMine(page);
  await expect(page.getByText('Elena Marsh')).toBeVisible();
});

test('shows a connection error if the first scripts cannot be loaded, and loads them again', async ({
  page,
  context,
}) => {
  const scripts = '**/*.js';
  await context.route(scripts, route => route.abort());
  await page.goto('/');
  await expect(page.getByRole('alert')).toContainText(connectionError);
  await context.unroute(scripts);
  // The test does not reload the page here, so the page itself has to request the scripts again.
  await expect(button(page, 'Agree and continue')).toBeVisible();
  await expect(page.getByRole('alert')).toBeHidden();
});

test('signs in and out in a browser that blocks `localStorage`', async ({page}) => {
  await page.addInitScript(() =>
    Object.defineProperty(window, 'localStorage', {
      // Even reading the property throws, so code that merely checks whether `localStorage` exists
      // fails too unless it catches the error.
      get() {
        throw new DOMException('Storage is off.', 'SecurityError');
      },
    }),
  );
  await openSignIn(page);
  await signIn(page, 'installer@vantrelo.test');
  await openMine(page);
  await expect(page.getByText('Feld Solar')).toBeVisible();
  await button(page, 'Log out').click();
  await button(page, 'Exit').click();
  await expect(button(page, 'Log in')).toBeVisible();
});

async function enterHome(page: Page) {
  await signIn(page, 'installer@vantrelo.test');
  await openMine(page);
  await expect(page.getByText('Feld Solar')).toBeVisible();
}

test('opens the sign-in page if the token has expired when the user selects another view', async ({
  page,
  service,
}) => {
  await openSignIn(page);
  await enterHome(page);
  // Wait for the requests that the page sends when it opens. They have to succeed before the token expires.
  const responses = ['/org/my', '/org/login-user'].map(path =>
    page.waitForResponse(response => response.url().includes(path)),
  );
  await button(page, 'Switch view').click();
  await Promise.all(responses);
  // Only the service forgets the session. The application keeps its token and learns that it is
  // invalid from the next request, which the choice of the other view causes.
  service.worlds.FOREIGN_1.sessions.clear();
  await page.getByRole('radio', {name: 'Personal view'}).click();
  await expect(button(page, 'Log in')).toBeVisible();
  // The token may leave the storage slightly later than the sign-in page appears, so the check is
  // repeated until it passes.
  await expect.poll(() => storedText(page)).not.toContain('TOKEN');
  await enterHome(page);
});

test('opens the sign-in page if the token has expired when the application starts', async ({
  page,
  service,
}) => {
  await openSignIn(page);
  await enterHome(page);
  service.worlds.FOREIGN_1.sessions.clear();
  await page.reload();
  await enterHome(page);
});

test('stays on the sign-in page, and stores no token, if the service ends the new session immediately', async ({
  page,
  service,
}) => {
  await openSignIn(page);
  const ended = {status: 401, body: {code: 'quorvane_token_invalid'}};
  // The request for the token itself still succeeds. The 401 hits the request for the user that
  // follows, when the application already has a new token that it must discard.
  service.controls.force({path: '/user-s/acc/org/login-user', ...ended});
  await signIn(page, 'installer@vantrelo.test');
  await expect(toast(page, 'Please try again later')).toBeVisible();
  await expect(button(page, 'Log in')).toBeVisible();
  expect(await storedText(page)).not.toContain('TOKEN');
});
